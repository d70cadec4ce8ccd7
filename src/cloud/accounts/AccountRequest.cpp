#include "cloud/accounts/AccountRequest.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "cloud/accounts/Secrets.h"
#include "cloud/CloudNames.h"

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
    if (!IsAccountName(_name))
        Refuse(CloudErrorCode::BadRequest, "A name has 3 to 32 letters or digits.");
    if (!IsPassPhrase(_phrase))
        Refuse(CloudErrorCode::BadRequest, "A pass phrase has 8 to 128 characters.");
}

void AccountRequest::FindAccount(Transaction& transaction)
{
    const auto rows =
        transaction.Run("SELECT user_id, name, phrase_hash FROM accounts WHERE name_key = $1", {_nameKey});
    if (rows.empty())
        return;
    if (_isNew)
        RefuseTakenName();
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

Answer AccountRequest::Admit(Transaction& transaction) const
{
    if (!_isNew)
        return OpenSession(transaction, _user);
    const Caller user{NewUserId(transaction), _name};
    const auto added = transaction.Run(
        "INSERT INTO accounts VALUES ($1, $2, $3, $4) ON CONFLICT DO NOTHING RETURNING 1",
        {_nameKey, _name, user.UserId, _hash});
    if (added.empty())
        RefuseTakenName();
    return OpenSession(transaction, user);
}
}
