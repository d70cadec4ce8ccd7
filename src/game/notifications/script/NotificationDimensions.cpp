#include "game/notifications/script/NotificationDimensions.h"

#include "base/container/Container.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardView.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "game/rewards/roulette/RoulettePlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

namespace
{
// A fact that one service knows.
template <class Source>
class ReminderFact : public Object, public ILuaNotificationDimension
{
protected:
    bool IsThisWeek(std::optional<DateTime> date) const { return date && _time->Since(*date).TotalDays() < 7; }
    // Reminders must not invite the player to a feature that is switched off.
    bool HasFeature(UnLockElementType element) const { return !_elements->IsOff(element); }

    Service<Source> _source;
    Service<const GameElements> _elements;
    Service<const MyDtTime> _time;
};

struct MaxLevelDimension : ReminderFact<PlayerSettings>
{
    std::string GetName() const override { return "max_level_id"; }
    Json Get() const override { return _source->TotalLevelId.Get(); }
};

struct WordsCountDimension : ReminderFact<PlayerProgressSettings>
{
    std::string GetName() const override { return "words_count"; }
    Json Get() const override { return _source->WordsCount.Get(); }
};

struct UnguessedWordsPercentDimension : ReminderFact<PlayerProgressSettings>
{
    std::string GetName() const override { return "unguessed_words_percent"; }
    Json Get() const override { return _source->UngessedWordsPercent.Get(); }
};

struct RewardsRemainLevelsDimension : ReminderFact<LevelCompletionRewardController>
{
    std::string GetName() const override { return "reward_remain_levels"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::CompletionReward) ? _source->RewardRemainLevels() : 0;
    }
};

struct HasFreeSpinsDimension : ReminderFact<RoulettePlayerSettings>
{
    std::string GetName() const override { return "has_free_spins"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::Roulette) && _source->RouletteFreeSpinsBalance() > 0;
    }
};

struct IsDailyLevelCompleteDimension : ReminderFact<DailyLevelPlayerSettings>
{
    std::string GetName() const override { return "is_daily_level_complete"; }
    Json Get() const override { return !_source->IsDailyLevelAvailable(_time->Now()); }
};

struct TodayCompleteLevelsDimension : ReminderFact<SessionPlayerSettings>
{
    std::string GetName() const override { return "today_complete_levels"; }
    Json Get() const override { return _source->TodayCompleteLevels.Get(); }
};

struct HasRouletteThisWeekDimension : ReminderFact<RoulettePlayerSettings>
{
    std::string GetName() const override { return "has_roulette_this_week"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::Roulette) && IsThisWeek(_source->GetLastRouletteDate());
    }
};

struct HasDailyLevelCompleteThisWeekDimension : ReminderFact<DailyLevelPlayerSettings>
{
    std::string GetName() const override { return "has_daily_level_complete_this_week"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::Ruvuvovod) && IsThisWeek(_source->GetLastCompletedDailyLevelDate());
    }
};

struct HasDailyLevelCompleteDimension : ReminderFact<DailyLevelPlayerSettings>
{
    std::string GetName() const override { return "has_daily_level_complete"; }
    Json Get() const override { return _source->PassedLevels > 0; }
};

struct HasCrosswordLevelCompleteThisWeekDimension : ReminderFact<DepthSecretsPlayerSettings>
{
    std::string GetName() const override { return "has_crossword_level_complete_this_week"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::DepthSecrets) && IsThisWeek(_source->GetLastCompletedCrosswordLevelDate());
    }
};

struct CanAquariumItemBuyDimension : ReminderFact<AquariumPlayerSettings>
{
    std::string GetName() const override { return "can_aquarium_item_buy"; }
    Json Get() const override
    {
        return HasFeature(UnLockElementType::Aquarium) && _source->AquariumAvailableItemsTotalCount > 0;
    }
};

struct HasAquariumItemBuyDimension : ReminderFact<AquariumPlayerSettings>
{
    std::string GetName() const override { return "has_aquarium_item_buy"; }
    Json Get() const override { return _source->HasAquariumItems(); }
};

struct HasAquariumItemBuyThisWeekDimension : ReminderFact<AquariumPlayerSettings>
{
    std::string GetName() const override { return "has_aquarium_item_buy_this_week"; }
    Json Get() const override { return IsThisWeek(_source->GetLastItemBuyDate()); }
};

struct CalendarDayProgressDimension : ReminderFact<CalendarRewardPlayerSettings>
{
    std::string GetName() const override { return "calendar_day_progress"; }
    Json Get() const override { return IsCalendarOn(*_gates) ? _source->DayProgress.Get() : 0; }

    Service<const SoftLaunchController> _gates;
};
}

void InstallNotificationDimensions(Container& scene)
{
    scene.Bind<MaxLevelDimension, ILuaNotificationDimension>();
    scene.Bind<WordsCountDimension, ILuaNotificationDimension>();
    scene.Bind<UnguessedWordsPercentDimension, ILuaNotificationDimension>();
    scene.Bind<RewardsRemainLevelsDimension, ILuaNotificationDimension>();
    scene.Bind<HasFreeSpinsDimension, ILuaNotificationDimension>();
    scene.Bind<IsDailyLevelCompleteDimension, ILuaNotificationDimension>();
    scene.Bind<TodayCompleteLevelsDimension, ILuaNotificationDimension>();
    scene.Bind<HasRouletteThisWeekDimension, ILuaNotificationDimension>();
    scene.Bind<HasDailyLevelCompleteThisWeekDimension, ILuaNotificationDimension>();
    scene.Bind<HasDailyLevelCompleteDimension, ILuaNotificationDimension>();
    scene.Bind<HasCrosswordLevelCompleteThisWeekDimension, ILuaNotificationDimension>();
    scene.Bind<CanAquariumItemBuyDimension, ILuaNotificationDimension>();
    scene.Bind<HasAquariumItemBuyDimension, ILuaNotificationDimension>();
    scene.Bind<HasAquariumItemBuyThisWeekDimension, ILuaNotificationDimension>();
    scene.Bind<CalendarDayProgressDimension, ILuaNotificationDimension>();
}
