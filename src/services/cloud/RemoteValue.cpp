#include "services/cloud/RemoteValue.h"

#include "base/text/Numbers.h"

std::string RemoteValueText(const RemoteValue& value)
{
    if (const auto* text = std::get_if<std::string>(&value))
        return *text;
    if (const auto* flag = std::get_if<bool>(&value))
        return *flag ? "true" : "false";
    if (const auto* number = std::get_if<int64_t>(&value))
        return std::to_string(*number);
    return NumberText(std::get<double>(value));
}
