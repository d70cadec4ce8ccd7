#pragma once

#include "base/container/Service.h"
#include "kit/player/Saved.h"

#include <functional>

class AquariumPlayerSettings;
class InventoryPlayerSettings;
class PlayerSettings;

// Knows whether something has been done here that the player's account has not got yet. It outlasts signing out and a
// kill.
class UnsavedProgress : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    bool IsAny() const;
    // Nothing but a day's gift, which waits in the account's copy, too.
    bool IsOnlyGift() const;

    // For levels, quests and whatever else is no goods.
    void Note() { _isNoted = true; }
    // A device that wakes pays it before it can know what was done on another one. It is saved, but drops no other
    // progress.
    void PayDaysGift(const std::function<void()>& pay);

    // All of it is on its way to the account, in a save with that id.
    void OnSent(const std::string& id);
    // Of a save that was not answered yet. It may have arrived. Empty when there is none.
    std::string SentSave() const { return _sentSave; }
    void OnArrived() { _sentSave = ""; }
    // The account has the same as this game.
    void Clear();

private:
    // Coins, helpers, shells and fish, so that no gain or loss is missed.
    std::string Goods() const;

    Service<const PlayerSettings> _player;
    Service<const InventoryPlayerSettings> _inventory;
    Service<const AquariumPlayerSettings> _aquariums;
    Saved<bool> _isNoted{this, "_IsCloudCopyBehind"};
    Saved<std::string> _sentSave{this, "_CloudSentSave"};
    // As they are in the last save or copy.
    Saved<std::string> _savedGoods{this, "_CloudCopyGoods"};
    // After a day's gift, when nothing else has been done here since that save.
    Saved<std::string> _giftGoods{this, "_CloudGiftGoods"};
};
