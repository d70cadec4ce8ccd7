#pragma once

#include "base/container/Service.h"
#include "kit/player/Saved.h"

#include <functional>

class AquariumPlayerSettings;
class InventoryPlayerSettings;
class PlayerSettings;

// Knows whether this game has progress that the player's account lacks, even after signing out or a kill.
class UnsavedProgress : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    bool HasAny() const;
    // The only unsaved progress is a daily gift, which can still be collected in the account's copy as well.
    bool IsOnlyGift() const;

    // Must be called for progress that Goods() does not contain, such as levels and quests.
    void MarkProgress() { _progressMarks += 1; }
    // Must be called when the account needs a save although the player has done nothing. Accounts on other servers do
    // not.
    void MarkAccount() { _savedMarks = -1; }
    // Credits a daily gift. The device may not know yet what was done on another one, so the gift is saved, but never
    // overrides other progress.
    void CreditDailyGift(const std::function<void()>& credit);

    // Everything unsaved is on its way to the account, in the save with this id.
    void OnSent(const std::string& id);
    // The id of a save that was not answered yet and may have arrived. Empty if there is none.
    std::string SentSaveId() const { return _sentSaveId; }
    void OnArrived() { _sentSaveId = ""; }
    // Must be called when the account and this game have become the same.
    void Clear();

private:
    bool IsProgressMarked() const { return _progressMarks != _savedMarks; }
    // Coins, helpers, shells and fish as text. Comparing it finds every gain and loss, whoever caused it.
    std::string Goods() const;

    Service<const PlayerSettings> _player;
    Service<const InventoryPlayerSettings> _inventory;
    Service<const AquariumPlayerSettings> _aquariums;
    // Counts what was marked on all servers. Earlier versions saved a flag, which reads as one mark.
    Saved<int> _progressMarks{this, "_IsCloudCopyBehind"};
    // The marks that this server's account knows, or -1.
    Saved<int> _savedMarks{this, PerServer{"_CloudCopyMarks"}};
    Saved<std::string> _sentSaveId{this, PerServer{"_CloudSentSave"}};
    // The goods in the last save or copy.
    Saved<std::string> _savedGoods{this, PerServer{"_CloudCopyGoods"}};
    // The goods right after a daily gift, if nothing else was unsaved at that time. Empty otherwise.
    Saved<std::string> _giftGoods{this, PerServer{"_CloudGiftGoods"}};
};
