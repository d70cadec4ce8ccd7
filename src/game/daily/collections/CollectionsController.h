#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"

class AppAnalytics;
class CollectionsPlayerSettings;
class GlobalEventManager;
class WhirpoolCollectionRemoteConfig;

struct CollectionItemData
{
    std::string ItemId;
    // The last one of its collection.
    bool IsRare = false;
    bool IsComplete = false;
};

struct CollectionData
{
    std::string CollectionId;
    int Priority = 0;
    std::vector<CollectionItemData> Items;
};

// Knows the collections and hands out their finds, one after the other.
class CollectionsController : public Object
{
public:
    CollectionsController(
        const WhirpoolCollectionRemoteConfig& config, CollectionsPlayerSettings& settings, AppAnalytics& analytics,
        GlobalEventManager& events);

    // A find was collected.
    Event<> OnMonthItemsUpdated;

    // Reads the document and the player's finds again.
    void SetupMonthItems();
    const std::vector<CollectionData>& AllCollectionData() const { return _allCollectionData; }
    // Null for a find that no collection has.
    const CollectionItemData* GetCollectionItemData(const std::string& itemId) const;

    // Finds of a collection that the document has dropped do not count.
    int CompleteItemsCount() const;
    int AllItemsCount() const { return int(_itemsOrder.size()); }
    bool IsAllCollectionsCollected() const { return CompleteItemsCount() == AllItemsCount(); }

    // Gives the player the next find and returns its id, or nothing if they have them all.
    std::optional<std::string> TryCompleteNextMonthItem();
    void CompleteMonthItem(const std::string& itemId);

    // For developer tools.
    void CheatsUpdateMonthItems() { SetupMonthItems(); }
    void CheatsCloseAllCollections();
    void CheatsSetOpenCollectionsItems(int count);

private:
    void TrackCollectItemEvents(const CollectionData& collection, const std::string& itemId);

    const WhirpoolCollectionRemoteConfig& _config;
    CollectionsPlayerSettings& _settings;
    AppAnalytics& _analytics;
    std::vector<CollectionData> _allCollectionData;
    std::vector<std::string> _itemsOrder;
};
