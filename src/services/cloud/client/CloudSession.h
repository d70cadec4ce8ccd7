#pragma once

#include "base/events/Event.h"
#include "base/json/Json.h"
#include "services/cloud/client/CloudAuth.h"

class CloudDoor;

// What this device is to one cloud. It lies in a file that only its owner may read, under the address of that cloud, so
// that no other cloud ever sees the token.
class CloudSession : public Object
{
public:
    explicit CloudSession(const CloudDoor& door);

    const std::optional<CloudUser>& User() const { return _user; }
    // Empty without a user.
    std::string Token() const { return _user ? _lastToken : ""; }
    // Also that of a session that has ended: the next user goes on playing for its ids.
    const std::string& LastToken() const { return _lastToken; }
    // Made at the first question.
    const std::string& InstallationId();

    void Begin(CloudUser user, std::string token);
    void End();
    Event<> Changed;

    // Deletes the file, and tells nobody.
    void Forget();

private:
    std::string NameInFile() const;
    Json ReadFile() const;
    void Store() const;

    const CloudDoor& _door;
    std::optional<CloudUser> _user;
    std::string _lastToken;
    std::string _installationId;
};
