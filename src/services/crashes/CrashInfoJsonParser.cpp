#include "services/crashes/CrashInfoJsonParser.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

#include <algorithm>

namespace
{
std::optional<Json> ParseCrashLine(std::string_view line)
{
    try
    {
        Json record = Json::Parse(line);
        return record.IsObject() ? std::optional(std::move(record)) : std::nullopt;
    }
    catch (const std::exception&)
    {
        return std::nullopt;
    }
}

std::string_view BareNumber(std::string_view text)
{
    text = Trim(text);
    return text.starts_with('+') ? text.substr(1) : text;
}
}

std::vector<std::string> CrashInfoJsonParser::SplitLines(std::string_view raw)
{
    std::vector<std::string> lines = Split(Replace(raw, "\r", "\n"), "\n");
    std::erase_if(lines, [](const std::string& line) { return Trim(line).empty(); });
    return lines;
}

std::vector<CrashReadResult> CrashInfoJsonParser::ParseAll(std::string_view raw)
{
    std::vector<CrashReadResult> records;
    for (const std::string& line : SplitLines(raw))
        if (CrashReadResult record = Parse(line); !record.IsEmpty())
            records.push_back(std::move(record));
    return records;
}

CrashReadResult CrashInfoJsonParser::Parse(std::string_view raw)
{
    const std::vector<std::string> lines = SplitLines(raw);
    const std::optional<Json> record = lines.empty() ? std::nullopt : ParseCrashLine(lines.back());
    return record ? BuildResultFromJObject(*record) : CrashReadResult::Empty();
}

CrashReadResult CrashInfoJsonParser::BuildResultFromJObject(const Json& json)
{
    CrashReadResult result;
    for (const auto& [name, value] : json.Members())
        if (const auto text = TryGetNonEmptyValue(value))
            result.RawValue.Set(name, *text);
    const auto take = [&](const std::string& key)
    {
        std::string text = GetString(result.RawValue, key);
        result.RawValue.Remove(key);
        return text;
    };
    result.Type = ToLower(take(CrashDataValues::Type));
    result.Source = take(CrashDataValues::Source);
    result.Message = take(CrashDataValues::Message);
    if (result.Message.empty())
        result.Message = GetString(result.RawValue, CrashDataValues::Description);
    result.Date = TryParseInt64(BareNumber(take(CrashDataValues::Date))).value_or(0);
    result.Background = EqualIgnoringCase(Trim(take(CrashDataValues::Background)), "true");
    result.StackTrace = take(CrashDataValues::StackTrace);
    return result;
}

std::optional<std::string> CrashInfoJsonParser::TryGetNonEmptyValue(const Json& token)
{
    if (token.IsBool())
        return token.AsBool() ? "True" : "False";
    if (token.IsText())
        return Trim(token.AsText()).empty() ? std::nullopt : std::optional(token.AsText());
    if (token.IsNull() || token == Json::Array() || token == Json::Object())
        return std::nullopt;
    return token.Write();
}

std::string CrashInfoJsonParser::GetString(const CrashReadResult::Values& map, const std::string& key)
{
    const std::string* value = map.Find(key);
    return value ? *value : "";
}

std::vector<std::string> PendingCrashRecords::Advance(
    const std::vector<std::string>& lines, int maxAttempts, const DropListener& onDropped)
{
    std::vector<std::string> kept;
    for (const std::string& padded : lines)
    {
        const std::string line(Trim(padded));
        if (line.empty())
            continue;
        std::optional<Json> record = ParseCrashLine(line);
        if (!record)
            onDropped("unparsable", line);
        else if (const int attempt = ReadAttempt(*record); attempt >= maxAttempts)
            onDropped(Format("not confirmed after {0} launches", maxAttempts), line);
        else
        {
            record->Set(CrashDataValues::DeliveryAttempt, attempt + 1);
            kept.push_back(record->Write());
        }
    }
    return kept;
}

int PendingCrashRecords::ReadAttempt(const Json& record)
{
    const Json* attempt = record.Find(CrashDataValues::DeliveryAttempt);
    const std::string text = attempt ? CrashInfoJsonParser::TryGetNonEmptyValue(*attempt).value_or("") : "";
    return std::max(0, TryParseInt(BareNumber(text)).value_or(0));
}
