#include "kit/texts/languages/LanguageHelper.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::string_view NoCode = "unknown";

// In the order of the enumeration.
// clang-format off
constexpr std::array<std::string_view, 251> Codes = {
    "af", "ar", "eu", "be", "bg", "ca", "unknown", "cs", "da", "nl", "en", "et", "unknown", "fi", "fr", "de", "el",
    "he", "unknown", "is", "id", "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "unknown", "sk", "sl",
    "es", "sv", "th", "tr", "uk", "vi", "zh-cn", "zh-tw", "unknown", "af-za", "am-et", "ar-ae", "ar-bh", "ar-dz",
    "ar-eg", "ar-iq", "ar-jo", "ar-kw", "ar-lb", "ar-ly", "ar-ma", "ar-om", "ar-qa", "ar-sa", "ar-sy", "ar-tn",
    "ar-ye", "as-in", "az-cyrl-az", "az-latn-az", "be-by", "bg-bg", "bn-bd", "bn-in", "bo-cn", "br-fr", "bs-cyrl-ba",
    "bs-latn-ba", "ca-es", "ca-es-valencia", "cs-cz", "cy-gb", "da-dk", "de-at", "de-ch", "de-de", "de-li", "de-lu",
    "dsb-de", "el-gr", "en-au", "en-bz", "en-ca", "en-gb", "en-hk", "en-ie", "en-in", "en-jm", "en-my", "en-nz",
    "en-ph", "en-sg", "en-tt", "en-us", "en-za", "en-zw", "es-ar", "es-bo", "es-cl", "es-co", "es-cr", "es-cu",
    "es-do", "es-ec", "es-es", "es-gt", "es-hn", "es-mx", "es-ni", "es-pa", "es-pe", "es-pr", "es-py", "es-sv",
    "es-us", "es-uy", "es-ve", "et-ee", "eu-es", "fa-ir", "fi-fi", "fil-ph", "fo-fo", "fr-be", "fr-ca", "fr-cd",
    "fr-ch", "fr-ci", "fr-cm", "fr-fr", "fr-ht", "fr-lu", "fr-ma", "fr-mc", "fr-ml", "fr-re", "fr-sn", "fy-nl",
    "ga-ie", "gd-gb", "gl-es", "gsw-fr", "gu-in", "ha-latn-ng", "haw-us", "he-il", "hi-in", "hr-ba", "hr-hr",
    "hsb-de", "hu-hu", "hy-am", "id-id", "ig-ng", "ii-cn", "is-is", "it-ch", "it-it", "ja-jp", "ka-ge", "kk-kz",
    "kl-gl", "km-kh", "kn-in", "kok-in", "ko-kr", "ky-kg", "lb-lu", "lo-la", "lt-lt", "lv-lv", "mk-mk", "ml-in",
    "mn-mn", "mr-in", "ms-bn", "ms-my", "mt-mt", "my-mm", "nb-no", "ne-in", "ne-np", "nl-be", "nl-nl", "nn-no",
    "nso-za", "om-et", "or-in", "pa-arab-pk", "pl-pl", "ps-af", "pt-br", "pt-pt", "rm-ch", "ro-md", "ro-ro", "ru-md",
    "ru-ru", "rw-rw", "sah-ru", "se-fi", "se-no", "se-se", "si-lk", "sk-sk", "sl-si", "smn-fi", "so-so", "sq-al",
    "sr-cyrl-ba", "sr-cyrl-me", "sr-cyrl-rs", "sr-latn-ba", "sr-latn-me", "sr-latn-rs", "st-za", "sv-fi", "sv-se",
    "sw-ke", "ta-in", "ta-lk", "te-in", "tg-cyrl-tj", "th-th", "ti-er", "ti-et", "tk-tm", "tn-bw", "tn-za", "tr-tr",
    "ts-za", "tt-ru", "ug-cn", "uk-ua", "ur-in", "ur-pk", "uz-cyrl-uz", "uz-latn-uz", "vi-vn", "xh-za", "yo-ng",
    "unknown", "zh-hk", "zh-mo", "zh-sg", "unknown", "zu-za"};
// clang-format on
}

std::string LanguageHelper::GetLanguageCode(Language language)
{
    const auto index = size_t(language);
    return std::string(index < Codes.size() ? Codes[index] : NoCode);
}

Language LanguageHelper::GetLanguage(std::string_view code)
{
    const auto found = std::find(Codes.begin(), Codes.end(), code);
    return code == NoCode || found == Codes.end() ? Language::Unknown : Language(found - Codes.begin());
}

Language LanguageHelper::FindLanguageCode(std::string_view code)
{
    const Language exact = GetLanguage(code);
    return exact == Language::Unknown ? GetLanguage(MainCode(code)) : exact;
}

std::string_view LanguageHelper::MainCode(std::string_view code)
{
    return code.substr(0, code.find('-'));
}
