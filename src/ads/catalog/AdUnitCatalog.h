#pragma once

#include "ads/catalog/AdUnitCatalogFileStorage.h"
#include "ads/catalog/AdUnitPayloadLoader.h"
#include "base/events/Event.h"
#include "base/tasks/CompletionSource.h"

enum class AdUnitCatalogState
{
    Empty,
    Loading,
    Ready,
    // A load has failed, and there are no items.
    Failed
};

// Our copy of the server's list of valid ad units. Until the server answers, it is the list saved by an earlier run.
class AdUnitCatalog : public Object
{
public:
    // Cancelling the token ends the loader's endless retries and all waits for an answer.
    AdUnitCatalog(AdWorld& world, AdUnitPayloadLoader& loader, CancelToken lifetime);

    // Raised when the server's list arrives and answers may have been given without it: those should be checked again.
    Event<> Synced;

    AdUnitCatalogState State() const { return _state; }
    bool HasData() const { return !_items.empty(); }
    bool IsSyncedWithServer() const { return _isSyncedWithServer; }
    bool IsLastSyncEmpty() const { return _isLastSyncEmpty; }

    Task<> Initialize(const AdSettings& settings);
    Task<> Refresh();
    // Replaces the items with the server's list; an empty list changes nothing.
    void ApplyItems(std::vector<AdUnitCatalogItem> items);
    // If the saved list does not have the unit, this waits for the server's first answer, even if that is a failure.
    Task<std::optional<AdUnitCatalogItem>> TryGetAdUnit(std::string adUnit);

private:
    void LoadFromStorage(double lifetimeSeconds);
    bool IsExpired(int64_t fileTime, double lifetimeSeconds) const;
    int64_t FileTimeNow() const;
    void MarkAttemptFailed();
    std::optional<AdUnitCatalogItem> FindItem(const std::string& adUnit) const;

    AdWorld& _world;
    AdUnitPayloadLoader& _loader;
    CancelToken _lifetime;
    AdUnitCatalogFileStorage _storage;
    std::vector<AdUnitCatalogItem> _items;
    AdUnitCatalogState _state = AdUnitCatalogState::Empty;
    std::optional<CompletionSource<>> _firstAttemptCompletion;
    bool _isSyncedWithServer = false;
    bool _isLastSyncEmpty = false;
    bool _hasServedUnsyncedData = false;
};
