#include "app/developer/benchmark/ReportCosts.h"

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/JourneyWorld.h"
#include "bi/IBiAnalytics.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/analytics/bi/BiWordInstantTracker.h"
#include "game/analytics/bi/BiWordsSelectedTracker.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/WordReports.h"

namespace
{
// Enough events to fill the queue to its limit.
constexpr int QueuedEvents = 1200;
constexpr size_t BallastBytes = 8000;
constexpr int MeasuredLevels = 25;
constexpr int WordsOfALevel = 8;

double MillisecondsOf(const std::function<void()>& work)
{
    const double start = ProcessorSeconds();
    work();
    return (ProcessorSeconds() - start) * 1000;
}

void MeasureReportsOfWords(const char* name, const char* options, int queuedEvents)
{
    JourneyWorld world;
    world.Reset(Json::Parse(options));
    JourneyPlayer player(world);
    player.Start({});
    player.Run(8);
    Container& services = player.Services();
    Json ballast = Json::Object();
    ballast.Set("word", std::string(BallastBytes, 'a'));
    for (int count = 0; count < queuedEvents; ++count)
    {
        services.Get<Bi::IBiAnalytics>().SendEvent("word_selected", ballast);
        player.RunFrame();
    }

    const LevelInfo& level = *services.Get<GameLevelController>().Level();
    const auto reports = services.New<WordReports>();
    auto& instant = services.Get<BiWordInstantTracker>();
    FrameTimes times;
    FrameTimes later;
    for (int levels = 0; levels < MeasuredLevels; ++levels)
    {
        // Starts the same level again.
        reports->OnLevelComplete(level);
        services.Get<BiWordsSelectedTracker>().OnLevelStart(level.LevelId());
        instant.OnLevelStart(instant.CollectLevelData(level));
        for (int words = 0; words < WordsOfALevel; ++words)
        {
            const double idle = MillisecondsOf([&] { player.Run(0.1); });
            times.Add(MillisecondsOf(
                [&] { reports->OnWordJudged(level, GameType::Base, "word", {.Result = SelectWordResult::Found}); }));
            later.Add(MillisecondsOf([&] { player.Run(0.1); }) - idle);
        }
    }
    times.PrintSummary(name);
    Print("  and in the frames after it, median", later.Quantile(0.5), "ms");
}
}

void MeasureReports()
{
    MeasureReportsOfWords("reports of a found word, without a host", "{}", 0);
    MeasureReportsOfWords("the same offline with a full queue", R"({"biServer":true,"online":false})", QueuedEvents);
}
