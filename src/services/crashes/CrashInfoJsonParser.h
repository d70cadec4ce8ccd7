#pragma once

#include "base/json/Json.h"
#include "services/crashes/CrashReadResult.h"

#include <functional>
#include <optional>

// Reads records: one JSON object a line.
namespace CrashInfoJsonParser
{
// Returns all records except those that are broken or empty.
std::vector<CrashReadResult> ParseAll(std::string_view raw);
// Returns the record in the last line.
CrashReadResult Parse(std::string_view raw);
CrashReadResult BuildResultFromJObject(const Json& json);
// Returns the value as a text, or nothing if it is null, empty or blank.
std::optional<std::string> TryGetNonEmptyValue(const Json& token);
std::string GetString(const CrashReadResult::Values& map, const std::string& key);
// Returns all lines that are not blank. Any kind of line break counts.
std::vector<std::string> SplitLines(std::string_view raw);
}

// Counts how often a record was offered, so that one that cannot be delivered is dropped at some point.
namespace PendingCrashRecords
{
constexpr int MaxDeliveryAttempts = 3;

using DropListener = std::function<void(const std::string& reason, const std::string& line)>;

// The lines that are offered once more.
std::vector<std::string> Advance(const std::vector<std::string>& lines, int maxAttempts, const DropListener& onDropped);
int ReadAttempt(const Json& record);
}
