#pragma once

#include "cloud/Answers.h"
#include "cloud/database/Transaction.h"

namespace Cloud
{
// Who has sent a request.
struct Caller
{
    // Empty without a session.
    std::string UserId;
    // Empty for an anonymous user.
    std::string AccountName;

    bool HasSession() const { return !UserId.empty(); }
    bool HasAccount() const { return !AccountName.empty(); }
};

// Nobody without a token; one that is unknown or has ended is refused.
Caller FindCaller(Transaction& transaction, const std::string& token);
void RequireSession(const Caller& caller);

std::string NewUserId(Transaction& transaction);
// Answers "user" and "token". Only the hash of the token is kept.
Answer OpenSession(Transaction& transaction, const Caller& user);

// The two requests that may show the device's last token as "previous": its session ends, and the new user plays for
// its id and for all that it played for.
Answer SignInAnonymously(Transaction& transaction, const Json& request);
Answer SignIn(Transaction& transaction, const std::string& token, const Json& request);

// The tournament keeps the first id of a device for good.
bool PlaysFor(Transaction& transaction, const Caller& caller, const std::string& userId);

void ForgetEndedSessions(Transaction& transaction);
}
