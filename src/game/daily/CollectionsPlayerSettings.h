#pragma once

#include "base/collections/OrderedMap.h"
#include "kit/player/Saved.h"

// What the player has collected in the calendar.
class CollectionsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The ids of the items.
    std::vector<std::string> GetCompleteItems() const { return _completeItems.Get().Keys(); }

    std::string StoreCollectionsState() const { return {}; }

private:
    // Each with whether the player has seen that it is new.
    Saved<OrderedMap<std::string, bool>> _completeItems{this, "_CompleteCollectionItems"};
};
