#pragma once

#include "base/log/Dbg.h"
#include "base/log/MessageFormat.h"
#include "base/objects/Object.h"

#include <memory>

// What libraries of our own get for their messages. They only ask whether somebody listens.
class ILogger
{
public:
    virtual ~ILogger() = default;
    virtual bool IsEnabled() const = 0;
};

using LoggerPtr = std::shared_ptr<const ILogger>;

// How messages look at the place where they go.
struct LogDestination
{
    LogLevel MinimumLogLevel = LogLevel::Log;
    std::string Format = "{Message}{NewLine}{Exception}";
    // Longer messages come in parts.
    int MessagePartMaxSize = 99999;
    std::string MessagePartFormat = "[Id: {MessageId}, Part: {PartIndex}/{PartsCount}] {MessagePart}";
};

// Makes a logger: LoggerBuilder().LogTo({}).CreateLogger().
class LoggerBuilder
{
public:
    LoggerBuilder& SetEnabled(bool isEnabled);
    // A destination with broken formats is an error.
    LoggerBuilder& LogTo(const LogDestination& destination);
    LoggerPtr CreateLogger() const;

private:
    struct Destination
    {
        LogLevel MinimumLogLevel;
        std::vector<MessagePart> Format;
        int MessagePartMaxSize;
        std::vector<MessagePart> MessagePartFormat;
    };
    class Logger;

    std::vector<Destination> _destinations;
    bool _isEnabled = true;
};

// A logger under the name of a part of the game.
class LogTag : public ILogger
{
public:
    // A subtag has a parent.
    LogTag(std::string value, std::string_view format, LoggerPtr parent = nullptr);

    const std::string& Value() const { return _value; }
    const std::vector<MessagePart>& Format() const { return _format; }
    // A tag is always enabled, a subtag as long as its parent is.
    bool IsEnabled() const override { return !_parent || _parent->IsEnabled(); }

private:
    std::string _value;
    std::vector<MessagePart> _format;
    LoggerPtr _parent;
};

// Hands out loggers by name: log.Subtag("Validation", log.Tag("AdQuality")).
class Log : public Object
{
public:
    // The one behind all others; disabled until somebody builds one.
    LoggerPtr Logger = LoggerBuilder().SetEnabled(false).CreateLogger();

    LoggerPtr Tag(std::string tag, std::string_view format = "#{Tag}#") const;
    // Without a parent it belongs to the logger behind all others, as it is now.
    LoggerPtr Subtag(std::string subtag, LoggerPtr parent = nullptr, std::string_view format = "[{Subtag}]") const;
};
