#pragma once

#include "base/json/Json.h"

#include <filesystem>

// What every record of a handler begins with. The date is in milliseconds since 1970.
Json NewCrashRecord(const char* type, const char* source, const std::string& message, int64_t date);
// A disk that refuses loses the record.
void AppendCrashRecord(const std::filesystem::path& file, const Json& record);
