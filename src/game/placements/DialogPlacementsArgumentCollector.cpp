#include "game/placements/DialogPlacementsArgumentCollector.h"

#include "game/account/AccountPlayerSettings.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/placements/DialogPlacementType.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/road/RewardRoadPlayerSettings.h"
#include "game/store/promotions/PromotionConfigs.h"
#include "game/store/promotions/PromotionsPlayerSettings.h"
#include "game/store/promotions/SaleController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
int WholeHours(TimeSpan span)
{
    return int(span.Ticks / TimeSpan::TicksPerHour);
}

// What is only known at the moment of a placement.
const ConditionArguments ArgumentExamples{{"PreviousPlacement", ""}, {"PreviousSaleId", ""}, {"UsedItem", ""}};
}

DialogPlacementsArgumentCollector::DialogPlacementsArgumentCollector(
    PlayerSettings& player, const AccountPlayerSettings& account, RewardRoadPlayerSettings& rewardRoad,
    const MyDtTime& time, const InventoryController& inventory, const SaleController& sales,
    DailySessionCounterService& sessions, const InternetConnectionInfoService& connection,
    PromotionsPlayerSettings& promotions)
    : _player(player),
      _account(account),
      _rewardRoad(rewardRoad),
      _time(time),
      _inventory(inventory),
      _sales(sales),
      _sessions(sessions),
      _connection(connection),
      _promotions(promotions)
{
    AddPlayerArguments();
    AddFeatureArguments();
}

void DialogPlacementsArgumentCollector::AddPlayerArguments()
{
    using Self = DialogPlacementsArgumentCollector;
    AddArgumentCallback("AppOpenCount", this, [](Self& self) { return self._player.ApplicationOpensCount.Get(); });
    AddArgumentCallback("IsAdsEnabled", this, [](Self& self) { return !self._player.NoAds(); });
    AddArgumentCallback("IapTotal", this, [](Self& self) { return self._player.IAPTotalCount.Get(); });
    AddArgumentCallback(
        "LifeTimeHours", this, [](Self& self) { return self.HoursSince(self._player.InstallDateTime()); });
    AddArgumentCallback("CoinsCount", this, [](Self& self) { return self._player.CoinsCount.Get(); });
    AddArgumentCallback("UserLevelUnlocked", this, [](Self& self) { return self._player.TotalLevelId.Get(); });
    AddArgumentCallback(
        "ProgressSaveStatus", this, [](Self& self) { return self._account.FirestoreProgressSaveStatus.Get(); });
    AddArgumentCallback(
        "IsWelcomeGiftCollected", this, [](Self& self) { return self._player.IsWelcomeGiftCollected.Get(); });
    for (const UnLockElementType element : EnumValues<UnLockElementType>())
        AddArgumentCallback(
            "IsGameElementOpen:" + EnumName(element), this,
            [name = EnumName(element)](Self& self) { return self._player.IsGameElementTutorialShown(name).Get(); });
}

void DialogPlacementsArgumentCollector::AddFeatureArguments()
{
    using Self = DialogPlacementsArgumentCollector;
    AddArgumentCallback("HasActiveSale", this, [](Self& self) { return self._sales.HasActiveSale(); });
    AddArgumentCallback(
        "SaleShowInterval", this, [](Self& self) { return WholeHours(self._time.Since(self._sales.SaleEndDate())); });
    AddArgumentCallback("IsInternetAvailable", this, [](Self& self) { return self._connection.IsConnected(); });
    AddArgumentCallback("DaySessionNumber", this, [](Self& self) { return self._sessions.SessionNumber(); });
    AddArgumentCallback("RewardRoadStep", this, [](Self& self) { return self._rewardRoad.RewardRoadStep.Get(); });
    for (const ItemType item : EnumValues<ItemType>())
        AddArgumentCallback(
            "ItemsCount:" + EnumName(item), this, [item](Self& self) { return self._inventory.GetItemAmount(item); });
    // Initial values, which the running game replaces.
    SetArgument("PlayingLevel", 0);
    SetArgument("CurrentSessionStatusChage", false);
    for (const DialogPlacementType placement : EnumValues<DialogPlacementType>())
        SetArgument("PlacementShown:" + EnumName(placement), false);
}

void DialogPlacementsArgumentCollector::SetOfferList(const std::vector<const IPromotionConfig*>& promotionConfigs)
{
    using Self = DialogPlacementsArgumentCollector;
    for (const IPromotionConfig* promotion : promotionConfigs)
    {
        const std::string& id = promotion->Id;
        const auto shows = [id](Self& self) { return self._promotions.OfferShowSettings(id).Get(); };
        AddArgumentCallback("PromoShowCount:" + id, this, [shows](Self& self) { return shows(self).ShowCount; });
        AddArgumentCallback("PromoRefuseCount:" + id, this, [shows](Self& self) { return shows(self).RefuseCount; });
        AddArgumentCallback(
            "PromoShowInterval:" + id, this,
            [shows](Self& self)
            {
                const PromotionOfferSettings settings = shows(self);
                return self.HoursSince(settings.ShowCount > 0 ? settings.LastShowDate : self._player.InstallDateTime());
            });
    }
}

void DialogPlacementsArgumentCollector::SetGetter(const std::string& name, Getter getter, Existing existing)
{
    if (existing == Existing::Replace || !HaveArgument(name))
        _getters[name] = std::move(getter);
}

ConditionArguments DialogPlacementsArgumentCollector::GetArguments(const std::vector<std::string>& names) const
{
    ConditionArguments arguments;
    for (const std::string& name : names)
        if (const auto getter = _getters.find(name); getter != _getters.end())
            arguments.Set(name, getter->second());
    return arguments;
}

ConditionArguments DialogPlacementsArgumentCollector::GetArgumentsOrExamples(
    const std::vector<std::string>& names) const
{
    ConditionArguments arguments = GetArguments(names);
    for (const auto& [name, example] : ArgumentExamples)
        if (!arguments.Contains(name))
            arguments.Add(name, example);
    return arguments;
}

int DialogPlacementsArgumentCollector::HoursSince(DateTime utc) const
{
    return WholeHours(_time.Since(utc.WithKind(DateKind::Utc)));
}
