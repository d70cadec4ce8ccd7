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
    // The id of a save that was sent there and not answered yet. It may have arrived.
    Saved<std::string> SentSave{this, "_CloudSentSave"};
    // Coins, helpers, shells and fish as they are in that save or copy, so that no gain or loss is missed.
    Saved<std::string> CopyGoods{this, "_CloudCopyGoods"};
    // The goods after a day's gift, when nothing else has been done here since.
    Saved<std::string> GiftGoods{this, "_CloudGiftGoods"};
    // Main levels in that copy. What was played since, no account has.
    Saved<int64_t> CopyLevels{this, "_CloudCopyLevels"};
    // Somebody has asked for a save since.
    Saved<bool> IsCopyBehind{this, "_IsCloudCopyBehind"};

    // Of the accounts server.
    Saved<std::string> SessionCode{this, "_scode"};
    bool IsAuthorized() const { return !SessionCode.Get().empty(); }
};
