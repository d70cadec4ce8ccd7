#pragma once

#include "kit/player/Saved.h"

// Whether the player's progress is kept in an account.
class AccountPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> FirestoreProgressSaveStatus{this, PerServer{"_FirestoreProgressSaveStatus"}};
    Saved<bool> IsFirestoreProgressRestored{this, PerServer{"_IsFirestoreProgressRestored"}};
    // Set when this game was kept and saved in place of the account's copy. Nothing reads it.
    Saved<bool> IsFirestoreProgressCopy{this, "_IsFirestoreProgressCopy"};

    // The account and the revision of its copy that this game was last synced with. Both are kept after signing out.
    Saved<std::string> CopyAccount{this, PerServer{"_CloudCopyAccount"}};
    Saved<int64_t> CopyRevision{this, PerServer{"_CloudCopyRevision"}};
    // The id of this device's last save in that copy. An older id in the copy means that the database was restored from
    // a backup.
    Saved<std::string> CopySaveId{this, PerServer{"_CloudCopySave"}};
    // Main levels in that copy. Levels played since then are not saved in any account.
    Saved<int64_t> CopyLevels{this, PerServer{"_CloudCopyLevels"}};

    // The session at the accounts server.
    Saved<std::string> SessionCode{this, "_scode"};
    bool IsAuthorized() const { return !SessionCode.Get().empty(); }
};
