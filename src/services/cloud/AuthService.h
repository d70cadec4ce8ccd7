#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/Listening.h"

#include <optional>
#include <string>

struct CloudUser
{
    std::string Id;
    bool IsAnonymous = true;
    // Of the account; no other player sees it.
    std::string Name;
};

struct PickedAccount
{
    std::string Id;
    std::string Name;
    std::string Token;
};

// Lets the player name an account.
class IAccountPicker
{
public:
    virtual ~IAccountPicker() = default;
    // Cancelling fails the task.
    virtual Task<PickedAccount> Pick() = 0;
};

// Who this device is in the cloud. Tasks fail with a CloudError.
class IAuthService
{
public:
    virtual ~IAuthService() = default;

    // Outlives restarts and needs no network.
    virtual std::optional<CloudUser> CurrentUser() const = 0;
    // Reports once in a frame after the call, then after each change.
    virtual Listening Listen(Callback<> onStateReport) = 0;

    // Checks the pass phrase, or creates the account. Nobody is signed in by it: its token is for SignIn.
    virtual Task<PickedAccount> OpenAccount(std::string name, std::string phrase, bool isNew) = 0;
    // Both end after their state report.
    virtual Task<> SignInAnonymously() = 0;
    virtual Task<> SignIn(std::string token) = 0;
    // Needs no network.
    virtual void SignOut() = 0;
    // Deletes the session file; no report follows.
    virtual void Forget() = 0;
};
