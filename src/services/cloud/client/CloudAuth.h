#pragma once

#include "base/json/Json.h"
#include "services/cloud/AuthService.h"

#include <vector>

class CloudConnection;
class CloudSession;

class CloudAuth : public Object, public IAuthService
{
public:
    CloudAuth(CloudConnection& connection, CloudSession& session);

    std::optional<CloudUser> CurrentUser() const override;
    Listening Listen(Callback<> onStateReport) override;
    Task<PickedAccount> OpenAccount(std::string name, std::string phrase, bool isNew) override;
    Task<> SignInAnonymously() override;
    Task<> SignIn(std::string token) override;
    void SignOut() override;
    void Forget() override;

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
