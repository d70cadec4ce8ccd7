#include "app/developer/benchmark/ReportCosts.h"

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/PlayedWorld.h"
#include "bi/IBiAnalytics.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/WordReports.h"

namespace
{
// They fill the queue to its limit.
constexpr int QueuedEvents = 12'000;
constexpr int MeasuredLevels = 40;
constexpr int WordsOfALevel = 8;

void MeasureReportsOfWords(const char* name, const char* options, int queuedEvents)
{
    PlayedWorld world;
    world.Reset(Json::Parse(options));
    JourneyPlayer player(world);
    player.Start({});
    player.Run(8);
    for (int count = 0; count < queuedEvents; ++count)
    {
        player.Services().Get<Bi::IBiAnalytics>().SendEvent("word_selected", Json::Object());
        if (count % 20 == 0)
            player.RunFrame();
    }

    const LevelInfo& level = *player.Services().Get<GameLevelController>().Level();
    auto& reports = player.Services().Get<WordReports>();
    FrameTimes times;
    for (int levels = 0; levels < MeasuredLevels; ++levels)
    {
        reports.OnLevelComplete(level);
        reports.OnLevelStart(level);
        for (int words = 0; words < WordsOfALevel; ++words)
        {
            player.Run(0.2);
            const double start = ProcessorSeconds();
            reports.OnWordJudged(level, GameType::Base, "word", {.Result = SelectWordResult::Found});
            times.Add((ProcessorSeconds() - start) * 1000);
        }
    }
    times.PrintAll(name);
}
}

void MeasureReports()
{
    MeasureReportsOfWords("reports of a found word, without a host", "{}", 0);
    MeasureReportsOfWords("the same offline with a full queue", R"({"biServer":true,"online":false})", QueuedEvents);
}
