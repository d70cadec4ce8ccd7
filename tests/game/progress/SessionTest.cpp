#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
// A player with a clock; each start of the game makes a session of its own.
class SessionTest : public testing::Test
{
protected:
    using Days = std::pair<int, int>;

    struct Session : Object
    {
        explicit Session(SessionTest& test)
            : Progress(test._preferences, test._time),
              Counter(test._sessions, Progress, test._tournament, test._time, test._clocks, test._lifeCycle)
        {
            Counter.OnDateChanged.Add(
                this, [](Session& self, int local, int utc) { self.Changes.emplace_back(local, utc); });
        }

        PlayerProgressSettings Progress;
        DailySessionCounterService Counter;
        std::vector<Days> Changes;
    };

    void SetDate(DateTime utc) { _clock.SetUtcTicks(utc.Ticks()); }
    void Frame(Session& session, double seconds)
    {
        _clock.Advance(seconds);
        _clocks.BeginFrame(seconds);
        session.Counter.Tick();
    }

    ManualClock _clock;
    Clocks _clocks{_clock};
    MyDtTime _time{_clocks};
    AppLifeCycleController _lifeCycle;
    Preferences _preferences;
    SessionPlayerSettings _sessions{_preferences};
    TournamentPlayerSettings _tournament{_preferences};
};
}

TEST_F(SessionTest, CountsStartsAndBeginsEachDayAnew)
{
    SetDate({2026, 3, 31, 12});
    {
        Session first(*this);
        EXPECT_EQ(first.Counter.SessionNumber(), 1);
        first.Progress.AddMonthRaiting(40);
    }
    Session second(*this);
    EXPECT_EQ(_sessions.TodayStartSessionCount, 2);
    EXPECT_EQ(_sessions.LaunchDaysCount, 1);

    _sessions.TodayCompleteLevels = 5;
    _tournament.IsConnectedToday = true;
    SetDate({2026, 4, 1, 12});
    EXPECT_EQ(second.Counter.SessionNumber(), 1);
    EXPECT_EQ(_sessions.TodayCompleteLevels, 0);
    EXPECT_EQ(_sessions.LaunchDaysCount, 2);
    EXPECT_FALSE(_tournament.IsConnectedToday);
    EXPECT_EQ(second.Progress.RatingMonthScore, 0);

    SetDate({2026, 3, 31, 12});
    _lifeCycle.NotifyFocus(true);
    EXPECT_EQ(second.Changes, (std::vector<Days>{{1, 1}, {-1, -1}}));
}

TEST_F(SessionTest, SeesBothMidnightsWithinAMinute)
{
    _clock.SetLocalOffsetTicks(-TimeSpan::TicksPerHour);
    SetDate({2026, 3, 1, 23, 59, 50});
    Session session(*this);
    for (int i = 0; i < 90; ++i)
        Frame(session, 1);
    EXPECT_EQ(session.Changes, (std::vector<Days>{{0, 1}}));
    for (int i = 0; i < 3600; ++i)
        Frame(session, 1);
    EXPECT_EQ(session.Changes, (std::vector<Days>{{0, 1}, {1, 0}}));
}

TEST_F(SessionTest, AClockThatHasForgottenTheDateBeginsNoDay)
{
    SetDate({2026, 3, 11, 12});
    Session session(*this);
    session.Progress.AddMonthRaiting(40);
    session.Progress.UpdateDaysInWeekPlayed();
    const std::vector<int> days = session.Progress.DaysInWeekPlayed;
    SetDate({1970, 1, 1});
    session.Counter.SessionNumber();
    session.Progress.AddMonthRaiting(2);
    SetDate({2026, 3, 11, 13});
    session.Counter.SessionNumber();
    EXPECT_TRUE(session.Changes.empty());
    EXPECT_EQ(session.Progress.RatingMonthScore, 42);
    session.Progress.UpdateDaysInWeekPlayed();
    EXPECT_EQ(session.Progress.DaysInWeekPlayed.Get(), days);
}

TEST_F(SessionTest, ThePointsOfTheMonthOutliveAClockThatWasWrongForAWhile)
{
    SetDate({2026, 3, 11, 12});
    Session session(*this);
    session.Progress.AddMonthRaiting(40);
    for (const int month : {7, 8})
    {
        SetDate({2027, month, 1});
        session.Progress.AddMonthRaiting(5);
        EXPECT_EQ(session.Progress.RatingMonthScore, 5);
    }
    SetDate({2026, 3, 11, 13});
    session.Progress.AddMonthRaiting(2);
    EXPECT_EQ(session.Progress.RatingMonthScore, 42);
}

TEST_F(SessionTest, AddsUpTheTimePlayed)
{
    _sessions.TotalPlayingTime = 10.25f;
    Session session(*this);
    Frame(session, 0.25);
    EXPECT_EQ(session.Counter.GetTotalPlaingTimeSec(), 10);
    Frame(session, 1);
    EXPECT_EQ(session.Counter.GetTotalPlaingTimeSec(), 12);
    _lifeCycle.NotifyPause(true);
    EXPECT_EQ(_sessions.TotalPlayingTime, 11.5f);
    EXPECT_EQ(session.Counter.GetTotalPlaingTimeSec(), 12);
}

TEST_F(SessionTest, NotesTheDaysOfTheWeek)
{
    SetDate({2026, 3, 2, 10}); // a Monday
    PlayerProgressSettings progress(_preferences, _time);
    SetDate({2026, 3, 4, 10});
    progress.UpdateDaysInWeekPlayed();
    progress.UpdateDaysInWeekPlayed();
    EXPECT_EQ(progress.DaysInWeekPlayed.Get(), (std::vector{1, 3}));
    SetDate({2026, 3, 10, 10});
    progress.UpdateDaysInWeekPlayed();
    EXPECT_EQ(progress.DaysInWeekPlayed.Get(), (std::vector{2}));

    progress.WordsFound.In("ru") = 7;
    const PlayerProgressSnapshot snapshot = progress.GetSnapshot(true, "Russian");
    EXPECT_EQ(snapshot.Progress.Keys(), std::vector<std::string>{"ru"});
    EXPECT_EQ(snapshot.Raiting.MonthCollection, "2026_03");
}
