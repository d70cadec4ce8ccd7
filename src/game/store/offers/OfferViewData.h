#pragma once

#include "base/collections/OrderedMap.h"

#include <string>

class LocalizationUtils;

// The texts and pictures of an offer by what they are for: "name", "title", "bundle_icon" …
class OfferViewData
{
public:
    explicit OfferViewData(const LocalizationUtils& texts) : _texts(texts) {}

    // Adds a text that a document has registered as translationKey.
    void AddText(const std::string& key, std::string translationKey) { _keys.Set(key, std::move(translationKey)); }
    void AddValue(const std::string& key, std::string value) { _values.Set(key, std::move(value)); }
    void AddFlag(const std::string& key, bool isSet) { AddValue(key, isSet ? "true" : ""); }

    // True for a text that exists in the player's language, a value that is not empty, or a flag that is set.
    bool Has(const std::string& key) const;
    // Empty if offers of this kind have no such key. If the document lacks a text, the result is its key in brackets.
    std::string Get(const std::string& key) const;
    // For what a document may leave out.
    std::string GetOrEmpty(const std::string& key) const { return Has(key) ? Get(key) : std::string(); }

private:
    const LocalizationUtils& _texts;
    OrderedMap<std::string, std::string> _keys;
    OrderedMap<std::string, std::string> _values;
};

// The texts of a shop offer are registered under its id plus a postfix. Its OfferViewData returns them by key.
namespace StoreBundlesViewHelper
{
constexpr const char* TitlePostfix = ".bundle.title";
constexpr const char* NamePostfix = ".bundle.name";
constexpr const char* DescriptionPostfix = ".bundle.descripton";
constexpr const char* StickerTextPostfix = ".bundle.sticker.text";

constexpr const char* TitleKey = "title";
constexpr const char* NameKey = "name";
constexpr const char* DescriptionKey = "description";
constexpr const char* StickerTextKey = "sticker_text";
constexpr const char* BundleIconKey = "bundle_icon";
constexpr const char* StickerIconKey = "sticker_icon";
}
