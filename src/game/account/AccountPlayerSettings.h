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

    // The account whose copy this game rests on, and the revision of that copy. They outlast signing out.
    Saved<std::string> CopyAccount{this, "_CloudCopyAccount"};
    Saved<int64_t> CopyRevision{this, "_CloudCopyRevision"};
    // The id of this device's last save in that copy. An older one there tells that the database was put back since.
    Saved<std::string> CopySave{this, "_CloudCopySave"};
    // Main levels in that copy. What was played since, no account has.
    Saved<int64_t> CopyLevels{this, "_CloudCopyLevels"};

    // Of the accounts server.
    Saved<std::string> SessionCode{this, "_scode"};
    bool IsAuthorized() const { return !SessionCode.Get().empty(); }
};
