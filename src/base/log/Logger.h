#pragma once

#include "base/log/LogConfiguration.h"
#include "base/log/MessageFormat.h"
#include "base/objects/Object.h"

#include <memory>
#include <set>
#include <typeindex>

// What libraries of our own get for their messages. They only ask whether somebody listens.
class ILogger
{
public:
    virtual ~ILogger() = default;
    virtual bool IsEnabled() const = 0;
};

using LoggerPtr = std::shared_ptr<const ILogger>;

// Makes a logger: LoggerBuilder().LogTo({}).CreateLogger().
class LoggerBuilder
{
public:
    // A destination with its formats taken apart.
    struct Destination
    {
        LogDestination Configuration;
        std::vector<MessagePart> Format;
        std::vector<MessagePart> MessagePartFormat;
    };

    LoggerBuilder();

    LoggerBuilder& SetEnabled(bool isEnabled);
    LoggerBuilder& SetIsExtractStacktrace(bool isExtracted);
    // Messages may hold values of this type, as they may hold numbers, texts and times.
    LoggerBuilder& AddMessageFormatParameter(std::type_index type);
    // A destination for other platforms is left out; one with broken formats is an error.
    LoggerBuilder& LogTo(LogDestination destination);
    LoggerBuilder& Apply(const LoggerConfig& config);
    LoggerPtr CreateLogger() const;

    const std::vector<Destination>& Destinations() const { return _destinations; }

private:
    class Logger;

    std::vector<Destination> _destinations;
    std::set<std::type_index> _formatParameters;
    bool _isEnabled = true;
    bool _isExtractStacktrace = false;
};

// A logger under the name of a part of the game.
class LogTag : public ILogger
{
public:
    // A tag is active or not for good. A subtag has a parent and follows it.
    LogTag(std::string value, std::string_view format, bool isActive, LoggerPtr parent = nullptr);

    const std::string& Value() const { return _value; }
    const std::vector<MessagePart>& Format() const { return _format; }
    bool IsEnabled() const override { return _parent ? _parent->IsEnabled() : _isActive; }

private:
    std::string _value;
    std::vector<MessagePart> _format;
    bool _isActive;
    LoggerPtr _parent;
};

// Hands out loggers by name: log.Subtag("Validation", log.Tag("AdQuality")).
class Log : public Object
{
public:
    // The one behind all others; disabled until somebody builds one.
    LoggerPtr Logger = LoggerBuilder().SetEnabled(false).CreateLogger();
    LoggerTaggingConfig Tagging;
    LoggerActivityConfig Activity;

    // An empty format stands for the configured one.
    LoggerPtr Tag(std::string tag, std::string_view format = {}) const;
    // Without a parent it belongs to the logger behind all others, as it is now.
    LoggerPtr Subtag(std::string subtag, LoggerPtr parent = nullptr, std::string_view format = {}) const;
};
