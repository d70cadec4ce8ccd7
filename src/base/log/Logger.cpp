#include "base/log/Logger.h"

#include "base/dates/DateTime.h"
#include "base/errors/Errors.h"

#include <utility>

class LoggerBuilder::Logger : public ILogger
{
public:
    explicit Logger(const LoggerBuilder& builder) : _builder(builder) {}
    bool IsEnabled() const override { return _builder._isEnabled; }

private:
    const LoggerBuilder _builder;
};

LoggerBuilder::LoggerBuilder()
    : _formatParameters{typeid(std::string),    typeid(DateTime), typeid(TimeSpan), typeid(LogTag),
                        typeid(std::exception), typeid(bool),     typeid(uint8_t),  typeid(char16_t),
                        typeid(double),         typeid(float),    typeid(int32_t),  typeid(int64_t),
                        typeid(int8_t),         typeid(int16_t),  typeid(uint32_t), typeid(uint64_t),
                        typeid(uint16_t)}
{
}

LoggerBuilder& LoggerBuilder::SetEnabled(bool isEnabled)
{
    _isEnabled = isEnabled;
    return *this;
}

LoggerBuilder& LoggerBuilder::SetIsExtractStacktrace(bool isExtracted)
{
    _isExtractStacktrace = isExtracted;
    return *this;
}

LoggerBuilder& LoggerBuilder::AddMessageFormatParameter(std::type_index type)
{
    _formatParameters.insert(type);
    return *this;
}

LoggerBuilder& LoggerBuilder::LogTo(LogDestination destination)
{
    if (destination.MessagePartMaxSize < 1)
        throw ArgumentError("Message part max size cannot be less than zero");
    if (destination.MessagePartFormat.empty())
        throw ArgumentError("Message part format cannot be an empty string");
    if (destination.Format.empty())
        destination.Format = LogDestination().Format;
    if (destination.Platform & LoggerPlatform::Running)
        _destinations.push_back(
            {destination, ParseMessageFormat(destination.Format), ParseMessageFormat(destination.MessagePartFormat)});
    return *this;
}

LoggerBuilder& LoggerBuilder::Apply(const LoggerConfig& config)
{
    for (const LogDestination& destination : config.Release)
        LogTo(destination);
    return SetEnabled(config.IsEnabled).SetIsExtractStacktrace(config.IsExtractStacktrace);
}

LoggerPtr LoggerBuilder::CreateLogger() const
{
    return std::make_shared<Logger>(*this);
}

LogTag::LogTag(std::string value, std::string_view format, bool isActive, LoggerPtr parent)
    : _value(std::move(value)),
      _format(ParseMessageFormat(format)),
      _isActive(isActive),
      _parent(std::move(parent))
{
    if (_format.size() < 3)
        throw RangeError("the format of a tag has no place for it: " + std::string(format));
}

LoggerPtr Log::Tag(std::string tag, std::string_view format) const
{
    const bool isActive = Activity.IsActive(tag);
    return std::make_shared<LogTag>(std::move(tag), format.empty() ? Tagging.TagFormat : format, isActive);
}

LoggerPtr Log::Subtag(std::string subtag, LoggerPtr parent, std::string_view format) const
{
    return std::make_shared<LogTag>(
        std::move(subtag), format.empty() ? Tagging.SubtagFormat : format, true, parent ? std::move(parent) : Logger);
}
