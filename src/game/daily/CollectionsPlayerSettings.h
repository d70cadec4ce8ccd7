#pragma once

#include "base/collections/OrderedMap.h"
#include "kit/player/Saved.h"

// The ids of the collected finds, oldest first. The value is true once the player has seen that the find is new.
using CompleteCollectionItems = OrderedMap<std::string, bool>;

// The finds, as the cloud keeps them.
struct CollectionSnapshot
{
    CompleteCollectionItems CompleteItems;

    void Fields(Archive& a) { a("CompleteItems", CompleteItems); }
};

// The finds that the player has collected in the calendar. All languages share them.
class CollectionsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The ids of the items.
    std::vector<std::string> GetCompleteItems() const { return _completeItems.Get().Keys(); }
    bool IsComplete(const std::string& itemId) const { return _completeItems.Get().Contains(itemId); }
    // Does nothing if the player has the item already.
    void AddCompleteItem(const std::string& itemId);
    void RemoveCompleteItem(const std::string& itemId);

    bool IsNotificationShown(const std::string& itemId) const;
    bool HasNotificationUnShown() const;
    void SetNotificationsShown();

    CollectionSnapshot GetSnapshot() const { return {_completeItems}; }
    void SetSnapshot(const CollectionSnapshot& snapshot) { _completeItems = snapshot.CompleteItems; }
    // The finds as JSON.
    std::string StoreCollectionsState() const;

private:
    Saved<CompleteCollectionItems> _completeItems{this, "_CompleteCollectionItems"};
};
