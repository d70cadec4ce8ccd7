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

// Answers what the conditions of dialogs ask about the player. Features add what they know:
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

    // What happens to the name when it already has an answer.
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
        SetGetter(
            name, [value] { return value; }, Existing::Replace);
    }

    // Conditions may ask how often each of these was shown and refused, and how many hours ago.
    void SetOfferList(const std::vector<const IPromotionConfig*>& promotionConfigs);
    void UpdateOfferList(const std::vector<const IPromotionConfig*>& configs) { SetOfferList(configs); }

    bool HaveArgument(const std::string& name) const { return _getters.contains(name); }
    // Names without an answer are absent.
    ConditionArguments GetArguments(const std::vector<std::string>& names) const override;
    // The same for a condition that nobody asks yet: what a later document or the moment itself will answer has a value
    // of its kind.
    ConditionArguments GetExamples(const std::vector<std::string>& names) const;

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
