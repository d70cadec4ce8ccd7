#pragma once

#include "base/log/Dbg.h"

#include <map>
#include <set>
#include <string>
#include <vector>

// Where a destination counts; the values add up.
namespace LoggerPlatform
{
constexpr int None = 0;
constexpr int Editor = 1;
constexpr int Android = 2;
constexpr int Ios = 4;
constexpr int Running = Android;
}

// How messages look at the place where they go.
struct LogDestination
{
    int Platform = LoggerPlatform::Editor | LoggerPlatform::Android | LoggerPlatform::Ios;
    LogLevel MinimumLogLevel = LogLevel::Debug;
    // An empty one stands for the usual one.
    std::string Format = "{Message}{NewLine}{Exception}";
    // The names that the format may hold beside the message.
    std::set<std::string> LogFormatParameters = {"Exception", "Time",     "LogLevel", "EngineTime",
                                                 "NewLine",   "ThreadId", "TimeUtc",  "MessageId"};
    // Longer messages come in parts.
    int MessagePartMaxSize = 99999;
    std::string MessagePartFormat = "[Id: {MessageId}, Part: {PartIndex}/{PartsCount}] {MessagePart}";
    bool IsEngineStacktraceEnabled = true;
    bool IsColorizeParameters = false;
};

// A whole logger as data.
struct LoggerConfig
{
    bool IsEnabled = true;
    bool IsExtractStacktrace = false;
    // Only the destinations of the release are built.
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
