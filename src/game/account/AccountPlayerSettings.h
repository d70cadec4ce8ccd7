#pragma once

#include "kit/player/Saved.h"

// Whether the player's progress is kept in an account.
class AccountPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> FirestoreProgressSaveStatus{this, "_FirestoreProgressSaveStatus"};
    Saved<bool> IsFirestoreProgressRestored{this, "_IsFirestoreProgressRestored"};
    // This game has replaced another one in the account.
    Saved<bool> IsFirestoreProgressCopy{this, "_IsFirestoreProgressCopy"};

    // The account's copy that this game rests on, the coins that it has, and whether anything has been done here since.
    Saved<int64_t> CloudCopyRevision{this, "_CloudCopyRevision"};
    Saved<int> CloudCopyCoins{this, "_CloudCopyCoins"};
    Saved<bool> IsCloudCopyBehind{this, "_IsCloudCopyBehind"};

    // Of the accounts server.
    Saved<std::string> SessionCode{this, "_scode"};
    bool IsAuthorized() const { return !SessionCode.Get().empty(); }
};
