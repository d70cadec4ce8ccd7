#pragma once

#include "base/events/Event.h"
#include "base/json/Json.h"
#include "services/cloud/client/CloudAuth.h"

class CloudTransport;

// The device's session with one cloud. It is saved in a file that only its owner may read, under the id of that server,
// so that no other server ever receives the token.
class CloudSession : public Object
{
public:
    explicit CloudSession(const CloudTransport& transport);

    const std::optional<CloudUser>& User() const { return _user; }
    // Empty without a user.
    std::string Token() const { return _user ? _lastToken : ""; }
    // The token of the last session, even if that has ended. With it, the next user who signs in keeps playing for the
    // previous user's ids.
    const std::string& LastToken() const { return _lastToken; }
    // Created on first use.
    const std::string& InstallationId();

    void Begin(CloudUser user, std::string token);
    void End();
    Event<> Changed;

    // Deletes the file without raising Changed.
    void Forget();

private:
    std::string NameInFile() const;
    Json ReadFile() const;
    void Store() const;

    const CloudTransport& _transport;
    std::optional<CloudUser> _user;
    std::string _lastToken;
    std::string _installationId;
};
