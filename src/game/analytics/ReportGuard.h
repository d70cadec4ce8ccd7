#pragma once

#include <exception>
#include <functional>
#include <set>
#include <string>

// Catches the errors of reports, so that they cannot disturb the game. Each error is logged only once.
class ReportGuard
{
public:
    // The name is written in front of the error in the log.
    explicit ReportGuard(std::string name) : _name(std::move(name)) {}

    void operator()(const std::function<void()>& report);
    // For an error that somebody else has caught.
    void Log(const std::exception_ptr& error);

private:
    const std::string _name;
    std::set<std::string> _logged;
};
