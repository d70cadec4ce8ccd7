#pragma once

#include <exception>
#include <stdexcept>
#include <string>

// The player has closed the sheet without naming an account.
struct SignInCancelled : std::runtime_error
{
    SignInCancelled() : std::runtime_error("the player has cancelled") {}
};

// Cancelling, a wrong pass phrase and being offline are part of life, and only warnings; all else is an error. Without
// a message the failure's own text is logged.
void LogCloudFailure(const std::exception_ptr& failure, const std::string& message = "");

// No answer came, or the session has ended: the same may work later.
bool IsPassingFailure(const std::exception_ptr& failure);
