#pragma once

#include "base/json/Json.h"

#include <cstdint>
#include <string>
#include <variant>

// What a key of the remote configuration can hold.
using RemoteValue = std::variant<int64_t, double, bool, std::string>;

// The value as the cloud would send it.
std::string RemoteValueText(const RemoteValue& value);
// Converts the value to the type of "example". Throws an error if that is impossible.
RemoteValue ReadRemoteValue(const Json& value, const RemoteValue& example);
