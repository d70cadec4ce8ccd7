#pragma once

#include <exception>
#include <string>
#include <string_view>
#include <vector>

// Where every caught exception ends up. It may be used from any thread.
namespace ExceptionLog
{
void Write(std::string_view where, const std::exception_ptr& error);
void Write(std::string_view where, std::string_view message);

// "where: message" of everything written since the last Clear.
std::vector<std::string> Entries();
void Clear();

std::string Describe(const std::exception_ptr& error);
}

// Runs a callback. An exception ends here: it is logged with the callback's name, and the frame goes on.
template <class Function>
bool Guarded(std::string_view where, Function&& function)
{
    try
    {
        function();
        return true;
    }
    catch (...)
    {
        ExceptionLog::Write(where, std::current_exception());
        return false;
    }
}
