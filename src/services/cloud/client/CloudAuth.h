#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "cloud/CloudError.h"
#include "services/cloud/ListenerHandle.h"

#include <optional>
#include <string>
#include <vector>

class CloudConnection;
class CloudSession;

struct CloudUser
{
    std::string Id;
    bool IsAnonymous = true;
    // The name of the account, which no other player sees.
    std::string Name;
};

struct PickedAccount
{
    std::string Id;
    std::string Name;
    std::string Token;
};

// Lets the player choose the account to sign in with.
class IAccountPicker
{
public:
    virtual ~IAccountPicker() = default;
    // The task fails if the player cancels.
    virtual Task<PickedAccount> Pick() = 0;
};

// Signs the player in to the cloud and out again. Tasks fail with a CloudError.
class CloudAuth : public Object
{
public:
    CloudAuth(CloudConnection& connection, CloudSession& session);

    // Survives restarts of the game, and needs no network.
    std::optional<CloudUser> CurrentUser() const;
    // Calls the listener once in a later frame, and then after each change.
    ListenerHandle Listen(Callback<> onStateReport);

    // Checks the pass phrase, or creates the account. This does not sign the player in: pass the token to SignIn.
    Task<PickedAccount> OpenAccount(std::string name, std::string phrase, bool isNew);
    // Both tasks end after all listeners have been called.
    Task<> SignInAnonymously();
    Task<> SignIn(std::string token);
    // Needs no network.
    void SignOut();
    // Deletes the session file without calling the listeners.
    void Forget();

private:
    using Listeners = std::vector<std::weak_ptr<Callback<>>>;

    Json WithPreviousToken() const;
    void OnSessionChanged() { _report = Report(_listeners); }
    Task<> Report(Listeners listeners);

    CloudConnection& _connection;
    CloudSession& _session;
    Listeners _listeners;
    // Calls the listeners after the latest change. Signing in waits for it.
    Task<> _report;
};
