#pragma once

#include "base/json/Json.h"
#include "services/crashes/CrashReadResult.h"

#include <functional>
#include <optional>

// Reads records: one JSON object a line.
namespace CrashInfoJsonParser
{
// Without what is broken or empty.
std::vector<CrashReadResult> ParseAll(std::string_view raw);
// The last line.
CrashReadResult Parse(std::string_view raw);
CrashReadResult BuildResultFromJObject(const Json& json);
// The value as a text; nothing for null and for what is empty or blank.
std::optional<std::string> TryGetNonEmptyValue(const Json& token);
std::string GetString(const CrashReadResult::Values& map, const std::string& key);
// Those that are not blank, whatever ends them.
std::vector<std::string> SplitLines(std::string_view raw);
}

// Counts how often a record was offered, so that one that cannot be delivered does not stay for ever.
namespace PendingCrashRecords
{
constexpr int MaxDeliveryAttempts = 3;

using DropListener = std::function<void(const std::string& reason, const std::string& line)>;

// The lines that are offered once more.
std::vector<std::string> Advance(const std::vector<std::string>& lines, int maxAttempts, const DropListener& onDropped);
int ReadAttempt(const Json& record);
}
