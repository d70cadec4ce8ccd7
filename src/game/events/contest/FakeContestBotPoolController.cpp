#include "game/events/contest/FakeContestBotPoolController.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/contest/ContestRules.h"
#include "game/events/contest/FakeContestPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/time/MyDtTime.h"

FakeContestBotPoolController::FakeContestBotPoolController(
    FakeContestPlayerSettings& settings, const FakeContestRemoteConfig& config, const MyDtTime& time, Random& random,
    AppAnalytics& analytics, GlobalEventManager& events)
    : _settings(settings),
      _config(config),
      _time(time),
      _random(random),
      _analytics(analytics)
{
    events.OnAppPause.Add(this, &FakeContestBotPoolController::OnAppPause);
}

void FakeContestBotPoolController::StartBots(EventRecord race)
{
    _race = std::move(race);
    if (_settings.PlayerConfig.Get().IsEmpty())
        _settings.PlayerConfig = _config.GetConfigData().BotsConfig;
    ProcessBots();
}

void FakeContestBotPoolController::StopBots()
{
    _race = nullptr;
    _timers.Cancel();
}

// The timers do not run while the game is in the background, so the rivals catch up when it returns.
void FakeContestBotPoolController::OnAppPause(bool isPaused)
{
    if (!isPaused && _race)
        ProcessBots();
}

// The race's dates move when the player changes time zone or clock. The rivals' planned actions must move with them.
void FakeContestBotPoolController::MoveActionsWithRace()
{
    const DateTime start = _race->MainDuration.Start;
    const DateTime before = _settings.RaceStart;
    _settings.RaceStart = start;
    const TimeSpan shift = before == DateTime() ? TimeSpan() : start - before;
    for (int id = 0; id < ContestMembersCount && shift != TimeSpan(); ++id)
        if (FakeContestMemberData bot = _settings.GetMemberData(id); bot.NextActionTime != DateTime())
        {
            bot.NextActionTime = bot.NextActionTime + shift;
            _settings.SetMemberData(id, bot);
        }
}

void FakeContestBotPoolController::ProcessBots()
{
    std::exchange(_timers, CancelSource()).Cancel();
    for (int id = 0; id < ContestMembersCount; ++id)
        ProccessBot(id);
}

void FakeContestBotPoolController::ProccessBot(int id)
{
    MoveActionsWithRace();
    const auto [start, end] = _race->MainDuration;
    const auto configs = _settings.PlayerConfig.Get();
    FakeContestMemberData bot = _settings.GetMemberData(id);
    if (bot.BotType == BotType::None || !configs.Contains(bot.BotType))
        return;

    const DateTime planned = bot.NextActionTime;
    // With a damaged date, the bot would catch up on centuries.
    if (planned != DateTime() && planned < start - TimeSpan::FromDays(7))
        bot.NextActionTime = start;
    try
    {
        const float boost = _config.GetConfigData().BotsBoostFactor * float(_settings.PlayerTier) + 1;
        ContestRules::CatchUp(bot, configs.At(bot.BotType), boost, _time.Now(), end, _random);
    }
    catch (const std::exception& error)
    {
        return Dbg::LogException(
            KV_AnalyticsHelperException(error.what() + Format("; Bot type - {0}", EnumName(bot.BotType)), error));
    }

    if (bot.NextActionTime != planned)
        _settings.SetMemberData(id, bot);
    if (bot.NextActionTime >= end)
        return;
    _analytics.TrackDebugEventRegataBotProccessing({{ContestRules::DescribeMember("Bot", id, bot), bot.Score}});
    ProcessLater(id, bot.NextActionTime - _time.Now(), _timers.Token());
}

Task<> FakeContestBotPoolController::ProcessLater(int id, TimeSpan delay, CancelToken token)
{
    co_await Wait::Seconds(std::max(delay.TotalSeconds(), 1.0), token);
    ProccessBot(id);
}
