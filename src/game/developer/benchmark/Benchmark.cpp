#include "game/developer/benchmark/Benchmark.h"

#include "engine/app/GameWindow.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/resources/ResourceFolder.h"
#include "game/app/PlayedWorld.h"
#include "game/developer/benchmark/Allocations.h"
#include "game/developer/benchmark/BusyLevel.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <fstream>
#include <sstream>
#include <unistd.h>

namespace
{
constexpr double frameTime = 1. / 60;

double Seconds(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// The system tells it in hundredths of a second.
double SecondsSinceProcessStart()
{
    std::ifstream file("/proc/self/stat");
    std::string text(std::istreambuf_iterator<char>(file), {});
    std::istringstream fields(text.substr(text.rfind(')') + 2));
    std::string field;
    for (int i = 0; i < 20; ++i)
        fields >> field;
    return Seconds(CLOCK_BOOTTIME) - std::stod(field) / double(sysconf(_SC_CLK_TCK));
}

double ResidentMegabytes()
{
    std::ifstream file("/proc/self/statm");
    double all = 0;
    double resident = 0;
    file >> all >> resident;
    return resident * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

// How long each frame keeps the processor busy, in milliseconds, sorted.
std::vector<double> MeasureFrames(App& app, clockid_t clock, int count)
{
    std::vector<double> result;
    for (int i = 0; i < count; ++i)
    {
        const double start = Seconds(clock);
        app.Step(frameTime);
        result.push_back((Seconds(clock) - start) * 1000);
    }
    std::sort(result.begin(), result.end());
    return result;
}

double Median(const std::vector<double>& sorted)
{
    return sorted[sorted.size() / 2];
}

void Print(const char* name, double value, const char* unit)
{
    std::printf("%-58s %9.3f %s\n", name, value, unit);
    std::fflush(stdout);
}

BusyLevel& ShowBusyLevel(App& app)
{
    app.Show("Benchmark", [](Stage& stage) { BusyLevel::Build(stage.Nodes.Root()); });
    // Everything is read and has taken off.
    for (int i = 0; i < 60; ++i)
        app.Step(frameTime);
    return *app.CurrentStage()->Nodes.Root().FindBelow<BusyLevel>();
}

void MeasureDrawing(App& app, Vec2 size, const char* name)
{
    app.SetWindowSize(size);
    const GameWindow window(app);
    ShowBusyLevel(app);
    Print(name, Median(MeasureFrames(app, CLOCK_PROCESS_CPUTIME_ID, 200)), "ms");
}

void MeasureRest(App& app)
{
    const GameWindow window(app);
    ShowBusyLevel(app).Rest();
    MeasureFrames(app, CLOCK_MONOTONIC, 10);
    std::vector<double> room;
    const uint64_t allocations = CountAllocations();
    const double start = Seconds(CLOCK_PROCESS_CPUTIME_ID);
    constexpr int count = 300;
    for (int i = 0; i < count; ++i)
        app.Step(frameTime);
    Print("a frame at rest", (Seconds(CLOCK_PROCESS_CPUTIME_ID) - start) * 1000 / count, "ms");
    Print("allocations in a frame at rest", double(CountAllocations() - allocations) / count, "");
    Print("resident memory after 10 s", ResidentMegabytes(), "MB");
}

void MeasureJourney()
{
    PlayedWorld world;
    JourneyPlayer player(world);
    player.Start({});
    player.Run(2);
    constexpr double seconds = 120;
    const double start = Seconds(CLOCK_MONOTONIC);
    player.Run(seconds);
    Print("speed of a journey without pictures", seconds / (Seconds(CLOCK_MONOTONIC) - start), "× real time");
}
}

void RunBenchmark()
{
    {
        const TemporaryFolder folder;
        PlayedWorld world;
        App app({
            .Clock = std::make_unique<SystemClock>(),
            .DataFolder = folder.Path(),
            .Resources = ResourceFolder(),
            .WindowSize = {1080, 1920},
            .Threads = 2,
        });
        world.StartGame(app);
        app.Step(0);
        {
            const GameWindow window(app);
            app.Step(frameTime);
            Print("process start to first picture", SecondsSinceProcessStart(), "s");
        }
        MeasureDrawing(app, {1080, 1920}, "processor time of a frame while letters fly, 1080 × 1920");
        MeasureDrawing(app, {540, 960}, "the same, 540 × 960");
        ShowBusyLevel(app);
        const std::vector<double> unseen = MeasureFrames(app, CLOCK_PROCESS_CPUTIME_ID, 1000);
        Print("the same without drawing, median", Median(unseen), "ms");
        Print("the same without drawing, 99th percentile", unseen[unseen.size() * 99 / 100], "ms");
        app.SetWindowSize({1080, 1920});
        MeasureRest(app);
    }
    MeasureJourney();
}
