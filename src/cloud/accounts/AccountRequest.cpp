#include "cloud/accounts/AccountRequest.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/CloudNames.h"
#include "cloud/documents/DocumentWrite.h"

namespace Cloud
{
namespace
{
[[noreturn]] void RefuseTakenName()
{
    Refuse(CloudErrorCode::NameTaken, "This name is taken.");
}
}

AccountRequest::AccountRequest(const Json& request)
    : _isNew(FlagMember(request, "create")),
      _name(Trim(TextMember(request, "name"))),
      _nameKey(ToLower(ToUpper(_name))),
      _phrase(TextMember(request, "phrase"))
{
    if (!IsValidAccountName(_name))
        Refuse(CloudErrorCode::BadRequest, "A name has 3 to 32 letters or digits.");
    if (!IsValidPassPhrase(_phrase))
        Refuse(CloudErrorCode::BadRequest, "A pass phrase has 8 to 128 characters.");
}

void AccountRequest::FindAccount(Transaction& transaction)
{
    const auto rows =
        transaction.Run("SELECT user_id, name, phrase_hash FROM accounts WHERE name_key = $1", {_nameKey});
    if (rows.empty())
        return;
    // The operator and servers of earlier versions delete only the game.
    const DocumentPath path("users/" + rows[0][0]);
    if (const Document save = transaction.Get(path.Text); save.Revision > 0 && !save.Exists())
    {
        WriteDocument(transaction, path, std::nullopt);
        return;
    }
    _user = {rows[0][0], rows[0][1]};
    _hash = rows[0][2];
}

bool AccountRequest::CheckPhrase(bool isCheap)
{
    if (_user.HasAccount())
        return MatchesPhrase(_hash, _phrase);
    _hash = HashPhrase(_phrase, isCheap);
    return _isNew;
}

void AccountRequest::RefusePhrase() const
{
    if (_isNew)
        RefuseTakenName();
    Refuse(CloudErrorCode::WrongPhrase, "Name and pass phrase do not match.");
}

Answer AccountRequest::Admit(Transaction& transaction) const
{
    if (_user.HasAccount())
    {
        // An earlier try may have made the new account, and its answer was lost. But an account with a game belongs to
        // somebody else, who happens to have chosen the same name and phrase.
        if (_isNew && transaction.Get("users/" + _user.UserId).Exists())
            RefuseTakenName();
        return OpenSession(transaction, _user);
    }
    const Caller user{NewUserId(transaction), _name};
    const auto added = transaction.Run(
        "INSERT INTO accounts VALUES ($1, $2, $3, $4) ON CONFLICT DO NOTHING RETURNING 1",
        {_nameKey, _name, user.UserId, _hash});
    if (added.empty())
        RefuseTakenName();
    return OpenSession(transaction, user);
}
}
