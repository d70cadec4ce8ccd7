#pragma once

#include "app/journeys/JourneyWorld.h"
#include "base/dates/DateTime.h"
#include "base/log/Dbg.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/RecordedReports.h"
#include "services/analytics/LocalAnalyticsBackend.h"

#include <gtest/gtest.h>

// Plays the whole game, and records what the outside services and the log receive.
class AnalyticsFixture : public testing::Test
{
protected:
    using Lines = std::vector<std::string>;

    AnalyticsFixture()
    {
        ExceptionLog::Clear();
        Dbg::SetWriter([this](LogLevel, const std::string& line) { Log.push_back(line.substr(0, line.size() - 1)); });
    }
    ~AnalyticsFixture() override
    {
        Player.Kill();
        EXPECT_EQ(ExceptionLog::Entries(), Lines());
    }

    // Starts the game until the splash screen appears.
    void Launch(std::function<void(Preferences&)> save = {})
    {
        Player.Start({.Date = DateTime(2026, 3, 1, 18, 30).Ticks(), .Save = std::move(save)});
        Listen();
    }

    // Starts the game until the first level is ready and the configuration was fetched.
    void Start(std::function<void(Preferences&)> save = {})
    {
        Launch(std::move(save));
        Player.Run(3);
        Calls.clear();
        Log.clear();
    }

    void Restart()
    {
        Player.Restart();
        Listen();
        Player.Run(2);
    }

    template <class T>
    T& Get()
    {
        return Player.Services().Get<T>();
    }
    AppAnalytics& Analytics() { return Get<AppAnalytics>(); }
    RecordedReports& Reports() { return Get<RecordedReports>(); }

    // What the services have got since the last call.
    Lines TakeCalls() { return std::exchange(Calls, {}); }

    static Lines Holding(const Lines& lines, std::string_view part)
    {
        Lines found;
        for (const std::string& line : lines)
            if (line.find(part) != line.npos)
                found.push_back(line);
        return found;
    }

    Lines Calls;
    Lines Log;
    JourneyWorld World;
    JourneyPlayer Player{World};

private:
    void Listen()
    {
        Calls.clear();
        Get<LocalAnalyticsBackend>().OnCall.Add([this](const std::string& call) { Calls.push_back(call); });
    }
};
