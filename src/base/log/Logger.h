#pragma once

#include "base/log/LogConfiguration.h"
#include "base/log/MessageFormat.h"
#include "base/objects/Object.h"

#include <memory>
#include <set>
#include <typeindex>

// The logger that is passed to our own libraries. They only ask whether logging is on.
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
    // A destination whose formats have been parsed.
    struct Destination
    {
        LogDestination Configuration;
        std::vector<MessagePart> Format;
        std::vector<MessagePart> MessagePartFormat;
    };

    LoggerBuilder();

    LoggerBuilder& SetEnabled(bool isEnabled);
    LoggerBuilder& SetIsExtractStacktrace(bool isExtracted);
    // Allows values of this type in messages, in addition to numbers, texts and times.
    LoggerBuilder& AddMessageFormatParameter(std::type_index type);
    // Ignores a destination for other platforms; an invalid format is an error.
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

// A logger for one part of the game, which its tag names.
class LogTag : public ILogger
{
public:
    // Whether a tag is active never changes. A subtag has a parent and is active whenever the parent is.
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
    // The root of all other loggers; disabled until it is replaced.
    LoggerPtr Logger = LoggerBuilder().SetEnabled(false).CreateLogger();
    LoggerTaggingConfig Tagging;
    LoggerActivityConfig Activity;

    // An empty format means the one from Tagging.
    LoggerPtr Tag(std::string tag, std::string_view format = {}) const;
    // Without a parent, the subtag belongs to the root logger that is set at this moment.
    LoggerPtr Subtag(std::string subtag, LoggerPtr parent = nullptr, std::string_view format = {}) const;
};
