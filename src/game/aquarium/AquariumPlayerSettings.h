#pragma once

#include "game/aquarium/AquariumsMetaInfo.h"
#include "kit/player/Saved.h"

// The player's shells and what was bought with them.
class AquariumPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int, SavedForm::Protected> ShellsCount{this, PerLocale{"_ShellsCount"}};
    // The place of the aquarium that is being filled in the list of all, and its next star target.
    Saved<int, SavedForm::Protected> CurrentAquariumIndex{this, "_AquariumCurrentAquariumId"};
    Saved<int, SavedForm::Protected> CurrentTargetIndex{this, "_AquariumCurrentTargetId"};

    // The ids of the unlocked items, oldest first.
    std::vector<std::string> GetAquariumState(AquariumId id) const;
    void SaveAquariumState(AquariumId id, const std::vector<std::string>& itemIds);
    bool IsComplete(const AquariumInfo& aquarium) const;
    // Whether anything was ever bought.
    bool HasAquariumItems() const;

    Saved<bool> IsAquariumTutorialShown{this, "_AquariumTutorialShown"};
    Saved<bool> IsAquariumBuyTutorialShown{this, "_AquariumBuyTutorialShown"};
    Saved<bool> IsAquariumUnlockedTutorialShown{this, "_AquariumUnlockedTutorialShown"};
    Saved<bool> IsAquariumInfoDialogShown{this, "_AquariumInfoDialogShown"};
    Saved<bool> HasAquariumShowcaseNotification{this, "_AquariumShowcaseNotification"};
    // The name of the aquarium that was looked at last.
    Saved<std::string> AquariumLastActive{this, "_AquariumLastActive"};
    // How many of the offered items the shells can pay for.
    Saved<int> AquariumAvailableItemsTotalCount{this, "_AquariumAvailableItemsCount_Total"};
    // Counts them again. The first two items that are missing are offered.
    void UpdateAquariumAvailableItemsCount(const AquariumsMetaInfo& aquariums);
};
