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

// Without a token, the result has no session. A token that is unknown or has ended is refused.
Caller FindCaller(Transaction& transaction, const std::string& token);
void RequireSession(const Caller& caller);

std::string NewUserId(Transaction& transaction);
// The answer contains "user" and "token". Only the hash of the token is stored.
Answer OpenSession(Transaction& transaction, const Caller& user);

// Both requests may name the device's last token as "previous". This ends its session, and lets the new user act for
// the previous user id and for all ids that it could act for.
Answer SignInAnonymously(Transaction& transaction, const Json& request);
Answer SignIn(Transaction& transaction, const std::string& token, const Json& request);

// Whether the caller may act for this user id. A player who signs in can keep the id with which they already take part
// in the tournament.
bool MayActFor(Transaction& transaction, const Caller& caller, const std::string& userId);

// Deletes the name and the pass phrase. Sessions stay, because the account's other devices still have to read that
// their game was deleted.
void DeleteAccount(Transaction& transaction, const std::string& userId);

void ForgetEndedSessions(Transaction& transaction);
}
