#include "kit/texts/LanguageData.h"

#include "base/json/Json.h"
#include "base/text/Split.h"

namespace
{
constexpr const char* CasesSelectionPatternKey = ".casesSelectionPattern";
}

LanguageData::LanguageData(std::string_view document)
{
    const Json texts = Json::Parse(document);
    if (const Json* patterns = texts.Find(CasesSelectionPatternKey))
        SetPatterns(patterns->AsText());
    for (const JsonMember& text : texts.Members())
        SetKey(text.Name, text.Value.AsText());
}

void LanguageData::Init(const OrderedMap<std::string, std::string>& texts)
{
    std::erase_if(_keys, [&](const std::string& key) { return !texts.Contains(key); });
    std::erase_if(_values, [&](const auto& value) { return !texts.Contains(value.first); });
    _patterns.clear();
    if (const std::string* patterns = texts.Find(CasesSelectionPatternKey))
        SetPatterns(*patterns);
    for (const auto& [key, text] : texts)
        SetKey(key, text);
}

void LanguageData::SetKey(const std::string& key, std::string text)
{
    if (!_values.erase(key))
        _keys.push_back(key);
    _values.emplace(key, StringData(std::move(text), _patterns));
}

void LanguageData::SetPatterns(const std::string& patterns)
{
    for (const std::string& pattern : Split(patterns, ";"))
        _patterns.emplace_back(pattern);
}

std::string LanguageData::GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const
{
    const auto found = _values.find(key);
    return found == _values.end() ? "" : found->second.GetView(arguments);
}
