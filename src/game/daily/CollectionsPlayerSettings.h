#pragma once

#include "base/collections/OrderedMap.h"
#include "kit/player/Saved.h"

// The ids of finds in the order of collecting, each with whether the player has seen that it is new.
using CompleteCollectionItems = OrderedMap<std::string, bool>;

// The finds, as the cloud keeps them.
struct CollectionSnapshot
{
    CompleteCollectionItems CompleteItems;

    void Fields(Archive& a) { a("CompleteItems", CompleteItems); }
};

// What the player has collected in the calendar, in whatever language.
class CollectionsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The ids of the items.
    std::vector<std::string> GetCompleteItems() const { return _completeItems.Get().Keys(); }
    bool IsComplete(const std::string& itemId) const { return _completeItems.Get().Contains(itemId); }
    // One that is there already stays as it is.
    void AddCompleteItem(const std::string& itemId);
    void RemoveCompleteItem(const std::string& itemId);

    bool IsNotificationShown(const std::string& itemId) const;
    bool HasNotificationUnShown() const;
    void SetNotificationsShown();

    CollectionSnapshot GetSnapshot() const { return {_completeItems}; }
    void SetSnapshot(const CollectionSnapshot& snapshot) { _completeItems = snapshot.CompleteItems; }
    // The same as a text.
    std::string StoreCollectionsState() const;

private:
    Saved<CompleteCollectionItems> _completeItems{this, "_CompleteCollectionItems"};
};
