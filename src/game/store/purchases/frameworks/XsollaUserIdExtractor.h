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

// Finds out who the player is in the web shop. The token that tells it goes no further, and into no log.
namespace XsollaUserIdExtractor
{
// Ends on the main thread, wherever the web shop answers.
Task<XsollaUserIdRequestResult> GetUserIdAsync(IExtensionProvider& extensions);
}

// What went wrong in one's own words, and below them the error that led to it.
class CaughtException : public std::runtime_error
{
public:
    explicit CaughtException(const std::string& message) : std::runtime_error(message) {}
    CaughtException(const std::exception& inner, const std::string& message);
};
