#pragma once

#include "cloud/accounts/Sessions.h"

namespace Cloud
{
// A name and a pass phrase that want a session, in three steps: the database must not wait for the slow one.
class AccountRequest
{
public:
    explicit AccountRequest(const Json& request);

    // The same however the name is written.
    const std::string& NameKey() const { return _nameKey; }

    void FindAccount(Transaction& transaction);
    // False for a wrong phrase, and after the same time for an unknown name.
    bool CheckPhrase(bool isCheap);
    Answer Admit(Transaction& transaction) const;

private:
    std::string PresentUserId(Transaction& transaction) const;

    bool _isNew;
    std::string _name;
    std::string _nameKey;
    std::string _phrase;
    std::string _hash;
    Caller _user;
};
}
