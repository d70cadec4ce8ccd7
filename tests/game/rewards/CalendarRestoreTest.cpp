#include "game/cove/MainMenuFixture.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

using CalendarRestoreTest = MainMenuFixture;

TEST_F(CalendarRestoreTest, TheDayIsThatOfThisPlace)
{
    Get<CalendarRewardController>().Unlock();
    auto& calendar = Get<CalendarRewardPlayerSettings>();
    auto& events = Get<IRewardEvents>();
    int eventDay = 2;
    while (calendar.DayReward(eventDay).EventType == RewardEventType::None)
        ++eventDay;
    const RewardEventType event = calendar.DayReward(eventDay).EventType;

    struct Case
    {
        const char* What;
        // The saved state: whether the gift was taken, and the hours from the next midnight here to the midnight after
        // that gift.
        bool IsTaken;
        int Hours;
        int Day;
        bool IsTakenNow;
        bool HasEvent;
    };
    const Case cases[] = {
        {"from last week", true, -9 * 24, 1, false, false},
        {"not taken", false, 0, eventDay, false, false},
        {"begun today, and not taken", false, -24, eventDay, false, false},
        {"taken yesterday, further west", true, -14, eventDay + 1, false, false},
        {"taken on a device whose date is ahead", true, 24, eventDay, true, false},
        {"taken today, further east", true, -10, eventDay, true, true},
        {"taken today", true, 0, eventDay, true, true},
    };
    for (const Case& each : cases)
    {
        const DateTime midnight = Get<MyDtTime>().Now().Date().AddDays(1);
        calendar.SetSnapshot({eventDay, each.IsTaken, midnight.AddHours(each.Hours), {}, 0});
        Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
        EXPECT_EQ(calendar.DayProgress, each.Day) << each.What;
        EXPECT_EQ(calendar.IsCollectToday, each.IsTakenNow) << each.What;
        EXPECT_EQ(events.IsActive(event), each.HasEvent) << each.What;
    }
}
