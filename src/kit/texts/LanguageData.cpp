#include "kit/texts/LanguageData.h"

#include "base/json/Json.h"
#include "base/text/Split.h"

LanguageData::LanguageData(std::string_view document)
{
    const Json texts = Json::Parse(document);
    if (const Json* patterns = texts.Find(".casesSelectionPattern"))
        for (const std::string& pattern : Split(patterns->AsText(), ";"))
            _patterns.emplace_back(pattern);
    for (const JsonMember& text : texts.Members())
        _values.emplace(text.Name, StringData(text.Value.AsText(), _patterns));
}

std::string LanguageData::GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const
{
    const auto found = _values.find(key);
    return found == _values.end() ? "" : found->second.GetView(arguments);
}
