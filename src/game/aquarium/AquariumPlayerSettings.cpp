#include "game/aquarium/AquariumPlayerSettings.h"

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "base/enums/Enum.h"
#include "base/text/Format.h"
#include "base/text/Split.h"
#include "engine/preferences/Preferences.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>
#include <string_view>

namespace
{
std::string StateKey(AquariumId id)
{
    return "AquariumState_" + EnumName(id);
}

size_t CountItems(const AquariumsSnapshot& snapshot)
{
    size_t count = 0;
    for (const auto& [name, itemIds] : snapshot.Aquariums)
        count += itemIds.size();
    return count;
}

bool HasItemId(const std::vector<std::string>& itemIds, const std::string& itemId)
{
    return std::ranges::find(itemIds, itemId) != itemIds.end();
}
}

void AquariumPlayerSettings::SetShellsCount(int count)
{
    if (ShellsCount == count)
        return;
    ShellsCount = count;
    UpdateAquariumAvailableItemsCount();
    OnShellsCountChanged(count);
}

const AquariumInfo& AquariumPlayerSettings::CurrentAquarium() const
{
    const int last = int(_aquariums.Aquariums.size()) - 1;
    return _aquariums.Aquariums.at(size_t(std::max(0, std::min(CurrentAquariumIndex.Get(), last))));
}

bool AquariumPlayerSettings::IsUnlocked(AquariumId id) const
{
    return std::max(0, CurrentAquariumIndex.Get()) >= _aquariums.GetAquariumIndexById(id);
}

std::vector<std::string> AquariumPlayerSettings::GetAquariumState(AquariumId id) const
{
    std::vector<std::string> itemIds;
    for (const std::string& part : Split(_preferences.GetString(StateKey(id)), ";"))
    {
        if (const std::string_view itemId = Trim(part); !itemId.empty())
            itemIds.emplace_back(itemId);
    }
    return itemIds;
}

void AquariumPlayerSettings::SaveAquariumState(AquariumId id, const std::vector<std::string>& itemIds)
{
    _preferences.SetString(StateKey(id), Join(itemIds, ";"));
}

void AquariumPlayerSettings::UnlockItem(AquariumId id, const std::string& itemId)
{
    std::vector<std::string> unlocked = GetAquariumState(id);
    unlocked.push_back(itemId);
    SaveAquariumState(id, unlocked);
    SetItemsQueue(id, FilledQueue(_aquariums.Info(id)));
}

bool AquariumPlayerSettings::IsComplete(const AquariumInfo& aquarium) const
{
    return GetAquariumState(aquarium.AquariumId).size() >= aquarium.Items.size();
}

bool AquariumPlayerSettings::HasAquariumItems() const
{
    return std::ranges::any_of(
        EnumValues<AquariumId>(), [this](AquariumId id) { return !GetAquariumState(id).empty(); });
}

std::vector<std::string> AquariumPlayerSettings::GetItemsQueue(AquariumId id) const
{
    return _queues.Get()[EnumName(id)];
}

void AquariumPlayerSettings::SetItemsQueue(AquariumId id, std::vector<std::string> itemIds)
{
    auto queues = _queues.Get();
    queues.Set(EnumName(id), std::move(itemIds));
    _queues = queues;
}

// Contains each item only once, so that nothing can be bought twice.
std::vector<std::string> AquariumPlayerSettings::FilledQueue(const AquariumInfo& aquarium) const
{
    const std::vector<std::string> unlocked = GetAquariumState(aquarium.AquariumId);
    std::vector<std::string> queue;
    const auto addIfMissing = [&](const std::string& itemId)
    {
        if (aquarium.FindItem(itemId) && !HasItemId(unlocked, itemId) && !HasItemId(queue, itemId))
            queue.push_back(itemId);
    };
    for (const std::string& itemId : GetItemsQueue(aquarium.AquariumId))
        addIfMissing(itemId);
    if (queue.size() < MaxOffers)
        for (const AquariumItemInfo& item : aquarium.Items)
            addIfMissing(item.ItemId);
    return queue;
}

void AquariumPlayerSettings::UpdateItemsQueue()
{
    for (const AquariumInfo& aquarium : _aquariums.Aquariums)
        if (auto queue = FilledQueue(aquarium); queue != GetItemsQueue(aquarium.AquariumId))
            SetItemsQueue(aquarium.AquariumId, std::move(queue));
}

std::vector<AquariumItemInfo> AquariumPlayerSettings::GetShopItems(const AquariumInfo& aquarium) const
{
    std::vector<AquariumItemInfo> offers;
    for (const std::string& itemId : FilledQueue(aquarium))
        if (offers.size() < MaxOffers)
            offers.push_back(*aquarium.FindItem(itemId));
    return offers;
}

int AquariumPlayerSettings::CountAffordableItems(const AquariumInfo& aquarium) const
{
    const std::vector<AquariumItemInfo> offers = GetShopItems(aquarium);
    int shells = ShellsCount;
    int count = 0;
    for (const AquariumItemInfo& item : aquarium.Items)
    {
        if (std::ranges::count(offers, item.ItemId, &AquariumItemInfo::ItemId) == 0 || item.Cost > shells)
            continue;
        shells -= item.Cost;
        ++count;
    }
    return count;
}

void AquariumPlayerSettings::UpdateAquariumAvailableItemsCount()
{
    const int count = _aquariums.Aquariums.empty() ? 0 : CountAffordableItems(CurrentAquarium());
    if (AquariumAvailableItemsTotalCount != count)
        AquariumAvailableItemsTotalCount = count;
    OnUpdateView();
}

void AquariumPlayerSettings::MarkScreenShown()
{
    if (IsAquariumTutorialShown)
        return;
    IsAquariumTutorialShown = true;
    OnUpdateView();
}

std::optional<DateTime> AquariumPlayerSettings::GetLastItemBuyDate() const
{
    return ParseIsoText(_lastItemBuyDate.Get(), DeviceTimeZone());
}

void AquariumPlayerSettings::SetLastItemBuyDate(DateTime date)
{
    _lastItemBuyDate = Format("{0:yyyy-MM-dd}", date);
}

AquariumsSnapshot AquariumPlayerSettings::GetSnapshot() const
{
    AquariumsSnapshot snapshot{ShellsCount, CurrentAquariumIndex, CurrentTargetIndex};
    for (const AquariumId id : EnumValues<AquariumId>())
        snapshot.Aquariums.Add(EnumName(id), GetAquariumState(id));
    snapshot.ShellsLanguage = CurrentLocale();
    for (const std::string_view locale : LocaleNames)
        if (locale != snapshot.ShellsLanguage)
            snapshot.OtherShells.Add(std::string(locale), ShellsCount.In(locale));
    return snapshot;
}

void AquariumPlayerSettings::SetSnapshot(const AquariumsSnapshot& snapshot)
{
    OrderedMap<std::string, int> shells = snapshot.OtherShells;
    if (!snapshot.ShellsLanguage.empty())
        shells.Set(snapshot.ShellsLanguage, snapshot.Shells);
    else if (snapshot.Shells > ShellsCount || CountItems(snapshot) > CountItems(GetSnapshot()))
        // Earlier versions did not save which language the shells belong to. Fewer shells without a new purchase must
        // be those of another language.
        shells.Set(CurrentLocale(), snapshot.Shells);
    for (const std::string_view locale : LocaleNames)
        if (const int* count = shells.Find(std::string(locale)))
            locale == CurrentLocale() ? SetShellsCount(*count) : ShellsCount.In(locale).Set(*count);
    CurrentAquariumIndex = snapshot.CurrentAquariumIndex;
    CurrentTargetIndex = snapshot.CurrentTargetIndex;
    for (const auto& [name, itemIds] : snapshot.Aquariums)
        if (const std::optional<AquariumId> id = TryParseEnum<AquariumId>(name))
            SaveAquariumState(*id, itemIds);
    UpdateItemsQueue();
}
