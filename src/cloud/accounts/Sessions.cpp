#include "cloud/accounts/Sessions.h"

#include "cloud/accounts/Secrets.h"

namespace Cloud
{
namespace
{
// When the answer to a sign-in is lost, the device sends the same previous token again. It must still work then,
// although its session has ended.
constexpr int64_t EndedTokenGraceMilliseconds = 24 * 3600 * 1000;
// Nobody signs in this often. Without a limit, each sign-in of a long series would take longer than the one before.
constexpr int64_t MaxTakenOver = 100;

void TakeOverPrevious(Transaction& transaction, const std::string& userId, const std::string& token)
{
    const int64_t now = transaction.NowMilliseconds();
    const auto previous = transaction.Run(
        "UPDATE sessions SET ended = COALESCE(ended, $2) WHERE token_hash = $1 AND (ended IS NULL OR ended > $3)"
        " RETURNING user_id",
        {Fingerprint(token), now, now - EndedTokenGraceMilliseconds});
    if (previous.empty() || previous[0][0] == userId)
        return;
    transaction.Run("INSERT INTO plays_for VALUES ($1, $2) ON CONFLICT DO NOTHING", {userId, previous[0][0]});
    transaction.Run(
        "INSERT INTO plays_for SELECT $1, other_id FROM plays_for WHERE user_id = $2 LIMIT $3 ON CONFLICT DO NOTHING",
        {userId, previous[0][0], MaxTakenOver});
}
}

Caller FindCaller(Transaction& transaction, const std::string& token)
{
    if (token.empty())
        return {};
    const auto rows = transaction.Run(
        "SELECT user_id, name FROM sessions WHERE token_hash = $1 AND ended IS NULL", {Fingerprint(token)});
    if (rows.empty())
        Refuse(CloudErrorCode::SignedOut, "This session is unknown or has ended.");
    return {rows[0][0], rows[0][1]};
}

void RequireSession(const Caller& caller)
{
    if (!caller.HasSession())
        Refuse(CloudErrorCode::SignedOut, "This needs a session.");
}

std::string NewUserId(Transaction& transaction)
{
    transaction.CountCreationOrRefuse();
    return ToHex(transaction.Options.RandomBytes(16));
}

Answer OpenSession(Transaction& transaction, const Caller& user)
{
    const std::string token = ToHex(transaction.Options.RandomBytes(32));
    transaction.Run(
        "INSERT INTO sessions VALUES ($1, $2, $3, NULL)", {Fingerprint(token), user.UserId, user.AccountName});
    return Answer().Add("user", user.UserId).Add("token", token);
}

Answer SignInAnonymously(Transaction& transaction, const Json& request)
{
    const Caller user{NewUserId(transaction)};
    if (HasMember(request, "previous"))
        TakeOverPrevious(transaction, user.UserId, TextMember(request, "previous"));
    return OpenSession(transaction, user);
}

Answer SignIn(Transaction& transaction, const std::string& token, const Json& request)
{
    const Caller user = FindCaller(transaction, token);
    RequireSession(user);
    Require(user.HasAccount(), "This is not the token of an account.");
    if (HasMember(request, "previous") && TextMember(request, "previous") != token)
        TakeOverPrevious(transaction, user.UserId, TextMember(request, "previous"));
    return Answer().Add("user", user.UserId).Add("name", user.AccountName);
}

bool MayActFor(Transaction& transaction, const Caller& caller, const std::string& userId)
{
    return caller.UserId == userId ||
           !transaction.Run("SELECT 1 FROM plays_for WHERE user_id = $1 AND other_id = $2", {caller.UserId, userId})
                .empty();
}

void DeleteAccount(Transaction& transaction, const std::string& userId)
{
    transaction.Run("DELETE FROM accounts WHERE user_id = $1", {userId});
    // Without any name they would be anonymous, and could not read a save.
    transaction.Run("UPDATE sessions SET name = '-' WHERE user_id = $1", {userId});
}

void ForgetEndedSessions(Transaction& transaction)
{
    transaction.Run(
        "DELETE FROM sessions WHERE ended IS NOT NULL AND ended <= $1",
        {transaction.NowMilliseconds() - EndedTokenGraceMilliseconds});
}
}
