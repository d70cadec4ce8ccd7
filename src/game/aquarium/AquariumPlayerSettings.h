#pragma once

#include "base/collections/OrderedMap.h"
#include "base/dates/DateTime.h"
#include "base/events/Event.h"
#include "game/aquarium/AquariumId.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/aquarium/AquariumsSnapshot.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"
#include "kit/player/SaveFormat.h"

#include <optional>
#include <string>
#include <vector>

class Preferences;

// The player's shells, what was bought with them, and what the shop offers next. Each language has its own shells; the
// aquariums are the same in all.
class AquariumPlayerSettings : public BasePlayerSettings
{
public:
    // How many items the shop offers at a time.
    static constexpr size_t MaxOffers = 2;

    AquariumPlayerSettings(Preferences& preferences, const AquariumsMetaInfo& aquariums)
        : BasePlayerSettings(preferences),
          _aquariums(aquariums)
    {
    }

    // Raised when counters, badges and hints have something new to show.
    Event<> OnUpdateView;
    Event<int> OnShellsCountChanged;

    // Features change it with SetShellsCount, which also raises the events.
    Saved<int, SaveFormat::Protected> ShellsCount{this, PerLocale{"_ShellsCount"}};
    void SetShellsCount(int count);

    // The index of the aquarium that is being filled, and of its next star target.
    Saved<int, SaveFormat::Protected> CurrentAquariumIndex{this, "_AquariumCurrentAquariumId"};
    Saved<int, SaveFormat::Protected> CurrentTargetIndex{this, "_AquariumCurrentTargetId"};
    // The aquarium that is being filled; the last one if the index is past the end of the list.
    const AquariumInfo& CurrentAquarium() const;
    // Whether the aquarium is being filled or was filled before.
    bool IsUnlocked(AquariumId id) const;

    // The ids of the unlocked items, oldest first.
    std::vector<std::string> GetAquariumState(AquariumId id) const;
    void SaveAquariumState(AquariumId id, const std::vector<std::string>& itemIds);
    // Saves the item as unlocked and removes it from the shop's queue.
    void UnlockItem(AquariumId id, const std::string& itemId);
    bool IsComplete(const AquariumInfo& aquarium) const;
    // Whether anything was ever bought.
    bool HasAquariumItems() const;

    // The items in the order in which the shop offers them.
    std::vector<std::string> GetItemsQueue(AquariumId id) const;
    void SetItemsQueue(AquariumId id, std::vector<std::string> itemIds);
    // Refills queues that are about to run out, and removes items that were bought or no longer exist.
    void UpdateItemsQueue();
    // What the shop offers now, and how many of those the shells can pay for together.
    std::vector<AquariumItemInfo> GetShopItems(const AquariumInfo& aquarium) const;
    int CountAffordableItems(const AquariumInfo& aquarium) const;

    // How many offers the player can afford for the aquarium that is being filled.
    Saved<int> AquariumAvailableItemsTotalCount{this, "_AquariumAvailableItemsCount_Total"};
    void UpdateAquariumAvailableItemsCount();

    // After changing one of the first three, raise OnUpdateView.
    Saved<bool> IsAquariumTutorialShown{this, "_AquariumTutorialShown"};
    Saved<bool> IsAquariumBuyTutorialShown{this, "_AquariumBuyTutorialShown"};
    Saved<bool> IsAquariumUnlockedTutorialShown{this, "_AquariumUnlockedTutorialShown"};
    Saved<bool> IsAquariumInfoDialogShown{this, "_AquariumInfoDialogShown"};
    Saved<bool> HasAquariumShowcaseNotification{this, "_AquariumShowcaseNotification"};
    // The name of the aquarium that was looked at last.
    Saved<std::string> AquariumLastActive{this, "_AquariumLastActive"};
    // Notes that the player has seen the aquarium's screen.
    void MarkScreenShown();

    // The local day on which something was last bought.
    std::optional<DateTime> GetLastItemBuyDate() const;
    void SetLastItemBuyDate(DateTime date);

    AquariumsSnapshot GetSnapshot() const;
    void SetSnapshot(const AquariumsSnapshot& snapshot);

private:
    std::vector<std::string> FilledQueue(const AquariumInfo& aquarium) const;

    const AquariumsMetaInfo& _aquariums;
    Saved<OrderedMap<std::string, std::vector<std::string>>> _queues{this, "AquariumItemsQueue"};
    Saved<std::string> _lastItemBuyDate{this, "_AquariumLastItemBuyDate"};
};
