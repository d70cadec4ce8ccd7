#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

#include <string>

// Tells who is signed in. It answers immediately, from what is saved on the device.
class IAuthController
{
public:
    virtual ~IAuthController() = default;

    // Raised with IsAuthenticate() after each change of user, and whenever the cloud reports that nobody is signed in.
    Event<bool> OnAuthenticate;
    Event<> OnRevoked;

    virtual bool IsAuthenticate() const = 0;
    virtual bool IsAnonymous() const = 0;
    // Empty while nobody is signed in.
    virtual const std::string& GetUserId() const = 0;

    virtual bool Initialize() = 0;
    // These tasks end once the getters above reflect the change. They fail with the errors of the cloud.
    virtual Task<bool> SignIn() = 0;
    virtual Task<bool> SignInAnonymous() = 0;
    virtual Task<bool> SignOut() = 0;
    virtual void Dispose() = 0;
};
