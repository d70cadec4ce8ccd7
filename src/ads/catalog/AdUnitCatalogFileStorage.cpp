#include "ads/catalog/AdUnitCatalogFileStorage.h"

#include "base/json/Records.h"
#include "base/text/Split.h"
#include "engine/resources/Files.h"

void AdUnitCatalogItem::Fields(Archive& a)
{
    a("id", AdUnitId);
    a("ad_format", Format);
    a("name", Name);
    a("has_active_experiment", HasActiveExperiment);
}

void AdUnitCatalogSave::Fields(Archive& a)
{
    a("LastSaveTime", LastSaveTime);
    a("Items", Items);
}

AdUnitCatalogFileStorage::AdUnitCatalogFileStorage(Files& files, std::string name)
    : _files(files),
      _name(std::move(name))
{
}

std::optional<AdUnitCatalogSave> AdUnitCatalogFileStorage::TryLoad()
{
    const std::string text = _files.Read(_name).value_or("");
    if (Trim(text).empty())
        return {};
    try
    {
        AdUnitCatalogSave save = ReadRecord<AdUnitCatalogSave>(text);
        if (!save.Items.empty())
            return save;
    }
    catch (const std::exception&)
    {
        Clear();
    }
    return {};
}

void AdUnitCatalogFileStorage::Save(const AdUnitCatalogSave& save)
{
    if (save.Items.empty())
        return;
    try
    {
        if (const size_t slash = _name.rfind('/'); slash != _name.npos)
            _files.CreateFolder(_name.substr(0, slash));
        _files.Write(_name, WriteRecord(save));
    }
    catch (const std::exception&)
    {
        // Every start fetches the list from the server anyway.
    }
}

void AdUnitCatalogFileStorage::Clear()
{
    try
    {
        _files.Delete(_name);
    }
    catch (const std::exception&)
    {
        // The next save replaces the file anyway.
    }
}
