#pragma once

#include <exception>
#include <stdexcept>
#include <string>

// Thrown when the player closes the sign-in sheet without choosing an account.
struct SignInCancelled : std::runtime_error
{
    SignInCancelled() : std::runtime_error("the player has cancelled") {}
};

// Logs expected failures, such as cancelling, a wrong pass phrase or being offline, as warnings and all others as
// errors. Without a message it logs the text of the failure.
void LogCloudFailure(const std::exception_ptr& failure, const std::string& message = "");

// Whether the same request may work later, because no answer came or the session has ended.
bool IsTransientFailure(const std::exception_ptr& failure);
