#include "game/daily/collections/CollectionsController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/daily/CollectionItemsConfigs.h"
#include "game/daily/CollectionSetConfig.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "kit/application/GlobalEventManager.h"

CollectionsController::CollectionsController(
    const WhirpoolCollectionRemoteConfig& config, CollectionsPlayerSettings& settings, AppAnalytics& analytics,
    GlobalEventManager& events)
    : _config(config),
      _settings(settings),
      _analytics(analytics)
{
    events.OnPlayerSettingsRestored.Add(this, &CollectionsController::SetupMonthItems);
    SetupMonthItems();
}

void CollectionsController::SetupMonthItems()
{
    _allCollectionData.clear();
    for (const CollectionSetConfig& set : _config.GetConfigData())
    {
        CollectionData collection{set.CollectionId, set.Priority, {}};
        for (const CollectionItemConfig& item : set.Items)
            collection.Items.push_back({item.ItemId, &item == &set.Items.back(), _settings.IsComplete(item.ItemId)});
        _allCollectionData.push_back(std::move(collection));
    }
    _itemsOrder = CollectionOrderConfig().GetItemsOrder(_config.GetConfigData());
}

const CollectionItemData* CollectionsController::GetCollectionItemData(const std::string& itemId) const
{
    for (const CollectionData& collection : _allCollectionData)
        for (const CollectionItemData& item : collection.Items)
            if (item.ItemId == itemId)
                return &item;
    return nullptr;
}

int CollectionsController::CompleteItemsCount() const
{
    return int(std::ranges::count_if(
        _settings.GetCompleteItems(), [this](const std::string& id) { return GetCollectionItemData(id) != nullptr; }));
}

std::optional<std::string> CollectionsController::TryCompleteNextMonthItem()
{
    for (const std::string& itemId : _itemsOrder)
        if (!_settings.IsComplete(itemId))
        {
            CompleteMonthItem(itemId);
            return itemId;
        }
    return {};
}

void CollectionsController::CompleteMonthItem(const std::string& itemId)
{
    _settings.AddCompleteItem(itemId);
    const CollectionData* first = nullptr;
    for (CollectionData& collection : _allCollectionData)
        for (CollectionItemData& item : collection.Items)
            if (item.ItemId == itemId)
            {
                item.IsComplete = true;
                first = first ? first : &collection;
            }
    if (first)
        TrackCollectItemEvents(*first, itemId);
    OnMonthItemsUpdated();
}

void CollectionsController::TrackCollectItemEvents(const CollectionData& collection, const std::string& itemId)
{
    _analytics.TrackRuvuvovodCurrentMonthItemCollected(collection.CollectionId, itemId);
    if (std::ranges::all_of(collection.Items, &CollectionItemData::IsComplete))
        _analytics.TrackRuvuvovodCollectedCollection(collection.CollectionId);
}

void CollectionsController::CheatsCloseAllCollections()
{
    for (CollectionData& collection : _allCollectionData)
        for (CollectionItemData& item : collection.Items)
        {
            _settings.RemoveCompleteItem(item.ItemId);
            item.IsComplete = false;
        }
}

void CollectionsController::CheatsSetOpenCollectionsItems(int count)
{
    CheatsCloseAllCollections();
    for (const CollectionData& collection : _allCollectionData)
        for (const CollectionItemData& item : collection.Items)
            if (!item.IsComplete && count-- > 0)
                CompleteMonthItem(item.ItemId);
}
