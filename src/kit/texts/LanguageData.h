#pragma once

#include "base/collections/OrderedMap.h"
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

    // Replaces all texts. Existing keys keep their order, and new ones follow them.
    void Init(const OrderedMap<std::string, std::string>& texts);
    void SetKey(const std::string& key, std::string text);
    const std::vector<std::string>& GetKeys() const { return _keys; }

    bool Has(const std::string& key) const { return _values.contains(key); }
    // The text with its placeholders unfilled, or the key in brackets if there is no such text.
    std::string GetRaw(const std::string& key) const { return Has(key) ? GetFormatted(key, {}) : "[" + key + "]"; }
    // Empty when there is no such text.
    std::string GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const;

private:
    void SetPatterns(const std::string& patterns);

    CasePatterns _patterns;
    std::vector<std::string> _keys;
    std::unordered_map<std::string, StringData> _values;
};
