#pragma once

#include "base/log/Dbg.h"

#include <map>
#include <set>
#include <string>
#include <vector>

// The platforms for which a log destination is meant; the values can be added up.
namespace LoggerPlatform
{
constexpr int None = 0;
constexpr int Editor = 1;
constexpr int Android = 2;
constexpr int Ios = 4;
constexpr int Running = Android;
}

// A place to which messages are written, and how they look there.
struct LogDestination
{
    int Platform = LoggerPlatform::Editor | LoggerPlatform::Android | LoggerPlatform::Ios;
    LogLevel MinimumLogLevel = LogLevel::Debug;
    // An empty format means this default.
    std::string Format = "{Message}{NewLine}{Exception}";
    // The names that the format may contain besides Message.
    std::set<std::string> LogFormatParameters = {"Exception", "Time",     "LogLevel", "EngineTime",
                                                 "NewLine",   "ThreadId", "TimeUtc",  "MessageId"};
    // Longer messages are split into parts.
    int MessagePartMaxSize = 99999;
    std::string MessagePartFormat = "[Id: {MessageId}, Part: {PartIndex}/{PartsCount}] {MessagePart}";
    bool IsEngineStacktraceEnabled = true;
    bool IsColorizeParameters = false;
};

// The configuration of a logger.
struct LoggerConfig
{
    bool IsEnabled = true;
    bool IsExtractStacktrace = false;
    // Only the destinations in Release are used.
    std::vector<LogDestination> Development = {LogDestination()};
    std::vector<LogDestination> Release = {LogDestination()};
};

struct LoggerTaggingConfig
{
    std::string TagFormat = "#{Tag}#";
    std::string SubtagFormat = "[{Subtag}]";
};

// Switches single tags off.
struct LoggerActivityConfig
{
    std::map<std::string, bool> Tags;

    bool IsActive(const std::string& tag) const { return !Tags.contains(tag) || Tags.at(tag); }
};
