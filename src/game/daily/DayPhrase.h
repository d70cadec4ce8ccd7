#pragma once

#include "base/dates/DateTime.h"
#include "kit/texts/Phrase.h"

// "18 June".
inline Phrase DayPhrase(DateTime date)
{
    return Phrase::Key("Ruvuvovod.Date." + std::to_string(date.Month()), date.Day());
}
