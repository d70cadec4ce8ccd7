#pragma once

#include "base/log/LogValue.h"

#include <exception>
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>
#include <utility>
#include <vector>

// The name of a class without its namespace.
std::string ClassName(const std::type_info& type);
std::string ClassName(const std::exception& exception);

// "(class) message" of an error that was caught.
class KV_CatchedException : public std::runtime_error
{
public:
    explicit KV_CatchedException(const std::exception& caught);
};

// A protected number could not be read.
class KV_DecodeException : public KV_CatchedException
{
public:
    using KV_CatchedException::KV_CatchedException;
};

// The game is in a state that should not occur.
class KV_AnalyticsHelperException : public std::runtime_error
{
public:
    explicit KV_AnalyticsHelperException(const std::string& message);
    KV_AnalyticsHelperException(const std::string& message, const std::exception& caught);
};

// An error together with the values that explain it: KV_DebugDataHelperException({{"level", 12}}, error).
// Made inside a catch block, it keeps the caught exception as its nested one.
class KV_DebugDataHelperException : public std::runtime_error, public std::nested_exception
{
public:
    using DebugData = std::vector<std::pair<std::string, LogValue>>;

    KV_DebugDataHelperException(const DebugData& debugData, const std::exception& caught);
};
