#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/Listening.h"

#include <optional>
#include <string>
#include <vector>

class CloudConnection;
class CloudSession;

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
class CloudAuth : public Object
{
public:
    CloudAuth(CloudConnection& connection, CloudSession& session);

    // Outlives restarts and needs no network.
    std::optional<CloudUser> CurrentUser() const;
    // Reports once in a frame after the call, then after each change.
    Listening Listen(Callback<> onStateReport);

    // Checks the pass phrase, or creates the account. Nobody is signed in by it: its token is for SignIn.
    Task<PickedAccount> OpenAccount(std::string name, std::string phrase, bool isNew);
    // Both end after their state report.
    Task<> SignInAnonymously();
    Task<> SignIn(std::string token);
    // Needs no network.
    void SignOut();
    // Deletes the session file; no report follows.
    void Forget();

private:
    using Listeners = std::vector<std::weak_ptr<Callback<>>>;

    Json WithPreviousToken() const;
    void OnSessionChanged() { _report = Report(_listeners); }
    Task<> Report(Listeners listeners);

    CloudConnection& _connection;
    CloudSession& _session;
    Listeners _listeners;
    // That of the last change.
    Task<> _report;
};
