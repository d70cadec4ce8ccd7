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

// Our copy of the server's list of valid ad units: first from the file of the last start, then from the server.
class AdUnitCatalog : public Object
{
public:
    // The token ends all that it does: the loader's endless retries, and whoever waits for an answer.
    AdUnitCatalog(AdWorld& world, AdUnitPayloadLoader& loader, CancelToken lifetime);

    // The server's list has come, and somebody may hold an answer from before.
    Event<> Synced;

    AdUnitCatalogState State() const { return _state; }
    bool HasData() const { return !_items.empty(); }
    bool IsSyncedWithServer() const { return _isSyncedWithServer; }
    bool IsLastSyncEmpty() const { return _isLastSyncEmpty; }

    Task<> Initialize(const AdSettings& settings);
    Task<> Refresh();
    // Takes a list of the server; an empty one changes nothing.
    void ApplyItems(std::vector<AdUnitCatalogItem> items);
    // A unit that the file does not know waits for the server's first answer, whatever that is.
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
