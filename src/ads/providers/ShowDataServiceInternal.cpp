#include "ads/providers/ShowDataServiceInternal.h"

#include "base/json/Records.h"

void ShowDataServiceInternal::Apply(AdFormat format, const std::string& key, Json value)
{
    _data[format].Values.Set(key, std::move(value));
    _data[format].Text.clear();
}

void ShowDataServiceInternal::Remove(AdFormat format, const std::string& key)
{
    _data[format].Values.Remove(key);
    _data[format].Text.clear();
}

const std::string& ShowDataServiceInternal::Get(AdFormat format)
{
    Data& data = _data[format];
    if (data.Text.empty())
        data.Text = WriteRecord(data.Values);
    return data.Text;
}
