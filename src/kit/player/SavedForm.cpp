#include "kit/player/SavedForm.h"

#include "base/dates/TimeZone.h"
#include "base/text/Numbers.h"

DateTime SavedForm::ReadDate(const std::string& text, DateTime defaultValue)
{
    return text.empty() ? defaultValue : DateTime::FromBinary(ParseInt64(text), DeviceTimeZone());
}

std::string SavedForm::DateToText(DateTime date)
{
    return std::to_string(date.ToBinary(DeviceTimeZone()));
}
