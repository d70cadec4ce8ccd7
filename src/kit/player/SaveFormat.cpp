#include "kit/player/SaveFormat.h"

#include "base/dates/TimeZone.h"
#include "base/text/Numbers.h"

DateTime SaveFormat::ReadDate(const std::string& text, DateTime defaultValue)
{
    return text.empty() ? defaultValue : DateTime::FromBinary(ParseInt64(text), DeviceTimeZone());
}

std::string SaveFormat::DateToText(DateTime date)
{
    return std::to_string(date.ToBinary(DeviceTimeZone()));
}
