#pragma once

#include <exception>
#include <functional>
#include <set>
#include <string>

// Keeps the errors of reports away from play. One that comes back with every word is logged only the first time.
class ReportGuard
{
public:
    // The name stands before the error in the log.
    explicit ReportGuard(std::string name) : _name(std::move(name)) {}

    void operator()(const std::function<void()>& report);
    // For an error that somebody else has caught.
    void Log(const std::exception_ptr& error);

private:
    const std::string _name;
    std::set<std::string> _logged;
};
