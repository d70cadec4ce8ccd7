#include "base/log/ExceptionLog.h"

#include "base/log/RecentLog.h"

#include <cstdio>
#include <mutex>

namespace
{
std::mutex mutex;
std::vector<std::string> entries;

// A fault that repeats in every frame must not fill the memory.
constexpr size_t MaxEntries = 1000;
// Messages can quote damaged data of any length.
constexpr size_t MaxMessageBytes = 4000;
}

void ExceptionLog::Write(std::string_view where, const std::exception_ptr& error)
{
    Write(where, Describe(error));
}

void ExceptionLog::Write(std::string_view where, std::string_view message)
{
    const std::lock_guard lock(mutex);
    std::string entry = std::string(where) + ": " + std::string(message.substr(0, MaxMessageBytes));
    std::fprintf(stderr, "exception in %s\n", entry.c_str());
    RecentLog::Add("exception in " + entry);
    if (entries.size() < MaxEntries)
        entries.push_back(std::move(entry));
}

std::vector<std::string> ExceptionLog::Entries()
{
    const std::lock_guard lock(mutex);
    return entries;
}

void ExceptionLog::Clear()
{
    const std::lock_guard lock(mutex);
    entries.clear();
}

std::string ExceptionLog::Describe(const std::exception_ptr& error)
{
    try
    {
        std::rethrow_exception(error);
    }
    catch (const std::exception& exception)
    {
        return exception.what();
    }
    catch (...)
    {
        return "unknown error";
    }
}
