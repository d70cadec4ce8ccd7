#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Ref.h"
#include "kit/config/conditions/Condition.h"
#include "kit/goods/ItemType.h"

#include <functional>
#include <map>

class AccountPlayerSettings;
class DailySessionCounterService;
class InternetConnectionInfoService;
class InventoryController;
class MyDtTime;
class PlayerSettings;
class PromotionsPlayerSettings;
class RewardRoadPlayerSettings;
class SaleController;
struct IPromotionConfig;

// Provides the values that the conditions of dialogs can use. Features add their own:
//
//     collector.AddArgumentCallback("PlayingLevel", this, &MainGame::LevelNumber, Existing::Replace);
class DialogPlacementsArgumentCollector : public Object, public IArgumentCollector
{
public:
    DialogPlacementsArgumentCollector(
        PlayerSettings& player, const AccountPlayerSettings& account, RewardRoadPlayerSettings& rewardRoad,
        const MyDtTime& time, const InventoryController& inventory, const SaleController& sales,
        DailySessionCounterService& sessions, const InternetConnectionInfoService& connection,
        PromotionsPlayerSettings& promotions);

    // What to do if the name already has a value.
    enum class Existing
    {
        Keep,
        Replace,
    };
    template <class Owner, class Function>
    void AddArgumentCallback(
        const std::string& name, Owner* owner, Function function, Existing existing = Existing::Keep)
    {
        SetGetter(
            name, [owner = Ref<Owner>(owner), function] { return ToValue(std::invoke(function, *owner)); }, existing);
    }
    void SetArgument(const std::string& name, ConditionValue value)
    {
        SetGetter(name, [value] { return value; }, Existing::Replace);
    }

    // Lets conditions ask how often each of these was shown and refused, and how many hours ago it was last shown.
    void SetOfferList(const std::vector<const IPromotionConfig*>& promotionConfigs);
    void UpdateOfferList(const std::vector<const IPromotionConfig*>& configs) { SetOfferList(configs); }

    bool HaveArgument(const std::string& name) const { return _getters.contains(name); }
    // Leaves out names that have no value.
    ConditionArguments GetArguments(const std::vector<std::string>& names) const override;
    // The same, for checking a condition in advance: what is only known at the moment of a placement has an example of
    // the right type.
    ConditionArguments GetArgumentsOrExamples(const std::vector<std::string>& names) const;

    // Whole hours since then.
    int HoursSince(DateTime utc) const;

private:
    using Getter = std::function<ConditionValue()>;

    template <class T>
    static ConditionValue ToValue(const T& value)
    {
        return value;
    }
    void SetGetter(const std::string& name, Getter getter, Existing existing);
    void AddPlayerArguments();
    void AddFeatureArguments();

    PlayerSettings& _player;
    const AccountPlayerSettings& _account;
    RewardRoadPlayerSettings& _rewardRoad;
    const MyDtTime& _time;
    const InventoryController& _inventory;
    const SaleController& _sales;
    DailySessionCounterService& _sessions;
    const InternetConnectionInfoService& _connection;
    PromotionsPlayerSettings& _promotions;
    std::map<std::string, Getter> _getters;
};
