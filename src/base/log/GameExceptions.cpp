#include "base/log/GameExceptions.h"

#include "base/text/Format.h"

#include <cstdlib>
#include <cxxabi.h>
#include <memory>
#include <typeinfo>

namespace
{
std::string Described(const std::exception& caught)
{
    return "(" + ClassName(caught) + ") " + caught.what();
}

std::string DebugText(const KV_DebugDataHelperException::DebugData& debugData)
{
    std::string text = "\nDebug data:\n";
    for (const auto& [key, value] : debugData)
    {
        text += Format("[{0}] = {1}", key, value.IsAbsent() ? "null" : value.Text());
        if (value.Count())
            text += Format(", Count: {0}", *value.Count());
        text += "\n";
    }
    return text;
}
}

std::string ClassName(const std::exception& exception)
{
    return ClassName(typeid(exception));
}

std::string ClassName(const std::type_info& type)
{
    const char* symbol = type.name();
    const std::unique_ptr<char, void (*)(void*)> readable(
        abi::__cxa_demangle(symbol, nullptr, nullptr, nullptr), std::free);
    const std::string name = readable ? readable.get() : symbol;
    const size_t colon = name.substr(0, name.find('<')).rfind("::");
    return colon == name.npos ? name : name.substr(colon + 2);
}

KV_CatchedException::KV_CatchedException(const std::exception& caught) : std::runtime_error(Described(caught)) {}

KV_AnalyticsHelperException::KV_AnalyticsHelperException(const std::string& message) : std::runtime_error(message) {}

KV_AnalyticsHelperException::KV_AnalyticsHelperException(const std::string& message, const std::exception& caught)
    : std::runtime_error(Described(caught) + " " + message)
{
}

KV_DebugDataHelperException::KV_DebugDataHelperException(const DebugData& debugData, const std::exception& caught)
    // Exceptions carry no stack trace, so the class of the caught one is shown instead.
    : std::runtime_error(Described(caught) + DebugText(debugData) + "\nInner stack:\n" + ClassName(caught))
{
}
