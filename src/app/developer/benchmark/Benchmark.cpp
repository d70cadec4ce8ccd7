#include "app/developer/benchmark/Benchmark.h"

#include "app/developer/benchmark/Allocations.h"
#include "app/developer/benchmark/BusyLevel.h"
#include "app/developer/benchmark/Measures.h"
#include "app/developer/benchmark/NameCosts.h"
#include "app/developer/benchmark/RealScreens.h"
#include "app/developer/benchmark/ReminderCosts.h"
#include "app/developer/benchmark/ReportCosts.h"
#include "app/developer/benchmark/TeamCosts.h"
#include "app/journeys/JourneyWorld.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/GameWindow.h"
#include "engine/resources/ResourceFolder.h"

#include <ctime>
#include <fstream>
#include <sstream>
#include <unistd.h>

namespace
{
constexpr double FrameTime = 1. / 60;

double Seconds(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Accurate to a hundredth of a second.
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

// How long each frame keeps the processor busy.
FrameTimes MeasureFrames(App& app, int count)
{
    FrameTimes result;
    for (int i = 0; i < count; ++i)
    {
        const double start = ProcessorSeconds();
        app.Step(FrameTime);
        result.Add((ProcessorSeconds() - start) * 1000);
    }
    return result;
}

double GameMegabytes()
{
    using namespace std::filesystem;
    double bytes = double(file_size(read_symlink("/proc/self/exe")));
    for (const auto& entry :
         recursive_directory_iterator(ResourceFolder(), directory_options::follow_directory_symlink))
        if (entry.is_regular_file())
            bytes += double(entry.file_size());
    return bytes / (1 << 20);
}

BusyLevel& ShowBusyLevel(App& app)
{
    app.Show("Benchmark", [](Stage& stage) { BusyLevel::Build(stage.Nodes.Root()); });
    // After a second, everything is loaded and all letters are flying.
    for (int i = 0; i < 60; ++i)
        app.Step(FrameTime);
    return *app.CurrentStage()->Nodes.Root().FindInSubtree<BusyLevel>();
}

void MeasureDrawing(App& app, Vec2 size, const char* name)
{
    app.SetWindowSize(size);
    const GameWindow window(app);
    ShowBusyLevel(app);
    Print(name, MeasureFrames(app, 200).Quantile(0.5), "ms");
}

void MeasureIdle(App& app)
{
    const GameWindow window(app);
    ShowBusyLevel(app).StopMovement();
    MeasureFrames(app, 10);
    const uint64_t allocations = CountAllocations();
    const double start = ProcessorSeconds();
    constexpr int count = 300;
    for (int i = 0; i < count; ++i)
        app.Step(FrameTime);
    Print("a frame at rest", (ProcessorSeconds() - start) * 1000 / count, "ms");
    Print("allocations in a frame at rest", double(CountAllocations() - allocations) / count, "");
    Print("resident memory after 10 s", ResidentMegabytes(), "MB");
}
}

void RunBenchmark(bool isTrial)
{
    {
        const TemporaryFolder folder;
        JourneyWorld world;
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
            app.Step(FrameTime);
            Print("process start to first picture", SecondsSinceProcessStart(), "s");
        }
        MeasureDrawing(app, {1080, 1920}, "processor time of a frame while letters fly, 1080 × 1920");
        MeasureDrawing(app, {540, 960}, "the same, 540 × 960");
        ShowBusyLevel(app);
        MeasureFrames(app, 1000).PrintSummary("the same without drawing");
        app.SetWindowSize({1080, 1920});
        MeasureIdle(app);
    }
    MeasureRealScreens(isTrial);
    MeasureReports();
    MeasureReminders();
    MeasureNameCheck();
    MeasureTeams();
    Print("size of the game with all it loads", GameMegabytes(), "MB");
}
