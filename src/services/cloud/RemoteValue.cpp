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

RemoteValue ReadRemoteValue(const Json& value, const RemoteValue& example)
{
    if (std::holds_alternative<std::string>(example))
        return value.IsText() ? value.AsText() : value.Write();

    // A number or flag may be written as a text.
    const Json plain = value.IsText() ? Json::Parse(value.AsText()) : value;
    if (std::holds_alternative<int64_t>(example))
        return plain.AsInt64();
    if (std::holds_alternative<double>(example))
        return plain.AsDouble();
    return plain.IsNumber() ? plain.AsDouble() != 0 : plain.AsBool();
}
