#pragma once

#include "kit/texts/languages/Language.h"

// Languages and their codes: "de", "de-at".
namespace LanguageHelper
{
// "unknown" for the few languages without a code.
std::string GetLanguageCode(Language language);

// Finds the language with exactly this lower-case code, otherwise Unknown.
Language GetLanguage(std::string_view code);

// Like GetLanguage, but an unknown region returns the language without a region.
Language FindLanguageCode(std::string_view code);

// The part of a code before its region.
std::string_view MainCode(std::string_view code);
}
