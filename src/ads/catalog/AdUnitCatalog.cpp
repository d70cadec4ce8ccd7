#include "ads/catalog/AdUnitCatalog.h"

#include "ads/kernel/AdWorld.h"
#include "base/dates/Timestamps.h"
#include "base/text/Letters.h"
#include "engine/frame/Wait.h"

AdUnitCatalog::AdUnitCatalog(AdWorld& world, AdUnitPayloadLoader& loader, CancelToken lifetime)
    : _world(world),
      _loader(loader),
      _lifetime(std::move(lifetime)),
      _storage(world.Storage)
{
}

Task<> AdUnitCatalog::Initialize(const AdSettings& settings)
{
    LoadFromStorage(settings.CatalogSaveLifetime);
    _state = HasData() ? AdUnitCatalogState::Ready : AdUnitCatalogState::Loading;
    _loader.Initialize(settings);
    return Refresh();
}

Task<> AdUnitCatalog::Refresh()
{
    const CompletionSource<> firstAttempt;
    _firstAttemptCompletion = firstAttempt;
    if (!HasData())
        _state = AdUnitCatalogState::Loading;

    AdUnitCatalogResult result;
    try
    {
        result = co_await _loader.Load(_lifetime, {this, &AdUnitCatalog::MarkAttemptFailed});
    }
    catch (const TaskCancelled&)
    {
        firstAttempt.SetCancelled();
        throw;
    }
    catch (const std::exception& error)
    {
        result = AdUnitCatalogResult::Failure(std::string("Catalog load threw: ") + error.what());
    }

    std::vector<AdUnitCatalogItem> items;
    if (result.IsSuccess())
    {
        for (const AdUnitInfoDTO& unit : *result.AdUnits)
            items.push_back({unit.AdUnitId, unit.GetFormat(), unit.Name, unit.HasActiveExperiment});
        _isLastSyncEmpty = items.empty();
    }
    if (items.empty())
        MarkAttemptFailed();
    else
        ApplyItems(items);
    firstAttempt.SetResult();
}

void AdUnitCatalog::ApplyItems(std::vector<AdUnitCatalogItem> items)
{
    if (items.empty())
        return;
    const bool hasAnswered = HasData() || _hasServedUnsyncedData;
    _items = std::move(items);
    _isSyncedWithServer = true;
    _state = AdUnitCatalogState::Ready;
    _storage.Save({FileTimeNow(), _items});
    if (hasAnswered)
        Synced();
}

Task<std::optional<AdUnitCatalogItem>> AdUnitCatalog::TryGetAdUnit(std::string adUnit)
{
    const auto isLoadFinished = [this]
    { return _state == AdUnitCatalogState::Ready || _state == AdUnitCatalogState::Failed; };
    if (!isLoadFinished())
        co_await Wait::Until(isLoadFinished, _lifetime);
    if (adUnit.empty())
        co_return std::nullopt;

    if (!FindItem(adUnit) && !_isSyncedWithServer && _firstAttemptCompletion)
        co_await _firstAttemptCompletion->GetTask().With(_lifetime);
    const std::optional<AdUnitCatalogItem> item = FindItem(adUnit);
    if (!item && !_isSyncedWithServer)
        _hasServedUnsyncedData = true;
    co_return item;
}

void AdUnitCatalog::LoadFromStorage(double lifetimeSeconds)
{
    std::optional<AdUnitCatalogSave> save = _storage.TryLoad();
    if (save && !(lifetimeSeconds > 0 && IsExpired(save->LastSaveTime, lifetimeSeconds)))
        _items = std::move(save->Items);
}

bool AdUnitCatalog::IsExpired(int64_t fileTime, double lifetimeSeconds) const
{
    if (fileTime < 0 || fileTime > ToFileTime(DateTime::Max()))
        return true;
    return lifetimeSeconds < TimeSpan{FileTimeNow() - fileTime}.TotalSeconds();
}

int64_t AdUnitCatalog::FileTimeNow() const
{
    return ToFileTime(DateTime::FromTicks(_world.Time.UtcTicks()));
}

// Lets everybody who waits continue with the items there are. The loader may still keep trying.
void AdUnitCatalog::MarkAttemptFailed()
{
    if (!HasData())
    {
        _state = AdUnitCatalogState::Failed;
        _hasServedUnsyncedData = true;
    }
    if (const auto firstAttempt = _firstAttemptCompletion)
        firstAttempt->SetResult();
}

std::optional<AdUnitCatalogItem> AdUnitCatalog::FindItem(const std::string& adUnit) const
{
    for (const AdUnitCatalogItem& item : _items)
        if (EqualIgnoringCase(item.AdUnitId, adUnit))
            return item;
    return {};
}
