#pragma once

#include "base/json/Json.h"

#include <filesystem>

// Creates a record with the members that all of them have. The date is in milliseconds since 1970.
Json NewCrashRecord(const char* type, const char* source, const std::string& message, int64_t date);
// If the file cannot be written, the record is lost.
void AppendCrashRecord(const std::filesystem::path& file, const Json& record);
