#pragma once

#include "kit/texts/languages/Language.h"

// Languages and their codes: "de", "de-at".
namespace LanguageHelper
{
// "unknown" for a few that have none.
std::string GetLanguageCode(Language language);

// By exact code in small letters, else Unknown.
Language GetLanguage(std::string_view code);

// As GetLanguage, but a region that is not known gives the language without it.
Language FindLanguageCode(std::string_view code);

// The part of a code before its region.
std::string_view MainCode(std::string_view code);
}
