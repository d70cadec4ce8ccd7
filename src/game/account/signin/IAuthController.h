#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

#include <string>

// Who is signed in. It answers at once, from what the device remembers.
class IAuthController
{
public:
    virtual ~IAuthController() = default;

    // With IsAuthenticate: after each change of user, and each time that the cloud reports nobody.
    Event<bool> OnAuthenticate;
    Event<> OnRevoked;

    virtual bool IsAuthenticate() const = 0;
    virtual bool IsAnonymous() const = 0;
    // Empty while nobody is signed in.
    virtual const std::string& GetUserId() const = 0;

    virtual bool Initialize() = 0;
    // Each ends when the answers above have followed. The cloud's failures fail the task.
    virtual Task<bool> SignIn() = 0;
    virtual Task<bool> SignInAnonymous() = 0;
    virtual Task<bool> SignOut() = 0;
    virtual void Dispose() = 0;
};
