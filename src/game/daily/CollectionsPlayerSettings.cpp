#include "game/daily/CollectionsPlayerSettings.h"

#include "base/json/Records.h"

namespace
{
struct CollectionState
{
    CompleteCollectionItems Items;

    void Fields(Archive& a) { a("c", Items); }
};
}

void CollectionsPlayerSettings::AddCompleteItem(const std::string& itemId)
{
    CompleteCollectionItems items = _completeItems;
    if (items.Contains(itemId))
        return;
    items.Add(itemId, false);
    _completeItems = items;
}

void CollectionsPlayerSettings::RemoveCompleteItem(const std::string& itemId)
{
    CompleteCollectionItems items = _completeItems;
    if (items.Remove(itemId))
        _completeItems = items;
}

bool CollectionsPlayerSettings::IsNotificationShown(const std::string& itemId) const
{
    const CompleteCollectionItems items = _completeItems;
    return items.Contains(itemId) && items.At(itemId);
}

bool CollectionsPlayerSettings::HasNotificationUnShown() const
{
    const CompleteCollectionItems items = _completeItems;
    return std::any_of(items.begin(), items.end(), [](const auto& item) { return !item.second; });
}

void CollectionsPlayerSettings::SetNotificationsShown()
{
    if (!HasNotificationUnShown())
        return;
    CompleteCollectionItems items = _completeItems;
    for (auto& [id, isSeen] : items)
        isSeen = true;
    _completeItems = items;
}

std::string CollectionsPlayerSettings::StoreCollectionsState() const
{
    return WriteRecord(CollectionState{_completeItems});
}
