#pragma once

#include "cloud/accounts/Sessions.h"

namespace Cloud
{
// Signs in with a name and a pass phrase, or creates the account. This takes three steps, so that the database does not
// wait for the slow check of the phrase.
class AccountRequest
{
public:
    explicit AccountRequest(const Json& request);

    // The name regardless of upper and lower case.
    const std::string& NameKey() const { return _nameKey; }

    void FindAccount(Transaction& transaction);
    // False for a wrong phrase. Signing in with an unknown name fails in the same way and takes as long.
    bool CheckPhrase(bool isCheap);
    [[noreturn]] void RefusePhrase() const;
    Answer Admit(Transaction& transaction) const;

private:
    bool _isNew;
    std::string _name;
    std::string _nameKey;
    std::string _phrase;
    std::string _hash;
    Caller _user;
};
}
