#include "base/log/Logger.h"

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

LoggerBuilder& LoggerBuilder::SetEnabled(bool isEnabled)
{
    _isEnabled = isEnabled;
    return *this;
}

LoggerBuilder& LoggerBuilder::LogTo(const LogDestination& destination)
{
    if (destination.MessagePartMaxSize < 1)
        throw ArgumentError("Message part max size cannot be less than zero");
    _destinations.push_back(
        {destination.MinimumLogLevel, ParseMessageFormat(destination.Format), destination.MessagePartMaxSize,
         ParseMessageFormat(destination.MessagePartFormat)});
    return *this;
}

LoggerPtr LoggerBuilder::CreateLogger() const
{
    return std::make_shared<Logger>(*this);
}

LogTag::LogTag(std::string value, std::string_view format, LoggerPtr parent)
    : _value(std::move(value)),
      _format(ParseMessageFormat(format)),
      _parent(std::move(parent))
{
    if (_format.size() < 3)
        throw RangeError("the format of a tag has no place for it: " + std::string(format));
}

LoggerPtr Log::Tag(std::string tag, std::string_view format) const
{
    return std::make_shared<LogTag>(std::move(tag), format);
}

LoggerPtr Log::Subtag(std::string subtag, LoggerPtr parent, std::string_view format) const
{
    return std::make_shared<LogTag>(std::move(subtag), format, parent ? std::move(parent) : Logger);
}
