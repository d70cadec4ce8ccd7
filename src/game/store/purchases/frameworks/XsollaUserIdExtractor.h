#pragma once

#include "base/tasks/Task.h"

#include <stdexcept>
#include <string>

class IExtensionProvider;

struct XsollaUserIdRequestResult
{
    bool IsSuccess = false;
    // "undefined" after a failure.
    std::string UserId;
    std::string ErrorMessage;
};

// Finds out the player's id in the web shop. The access token that contains it is neither passed on nor logged.
namespace XsollaUserIdExtractor
{
// Completes on the main thread, whichever thread the web shop answers on.
Task<XsollaUserIdRequestResult> GetUserIdAsync(IExtensionProvider& extensions);
}

// An error with a message of our own, followed by the error that caused it.
class CaughtException : public std::runtime_error
{
public:
    explicit CaughtException(const std::string& message) : std::runtime_error(message) {}
    CaughtException(const std::exception& inner, const std::string& message);
};
