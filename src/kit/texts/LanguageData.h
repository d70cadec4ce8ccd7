#pragma once

#include "kit/texts/StringData.h"

#include <string>
#include <string_view>
#include <unordered_map>

// All texts of one language.
class LanguageData
{
public:
    // Reads a language file: an object of keys and texts.
    explicit LanguageData(std::string_view document);
    LanguageData(const LanguageData&) = delete;

    bool Has(const std::string& key) const { return _values.contains(key); }
    // Empty when there is no such text.
    std::string GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const;

private:
    CasePatterns _patterns;
    std::unordered_map<std::string, StringData> _values;
};
