#include "app/developer/benchmark/Benchmark.h"
#include "app/JoinedServer.h"
#include "app/journeys/JourneyWorld.h"
#include "app/StartGame.h"
#include "app/StartOptions.h"
#include "base/files/FolderLock.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/UserFolders.h"
#include "cloud/PackagedCloud.h"
#include "engine/app/GameLoop.h"
#include "engine/app/Heap.h"
#include "engine/journeys/Journey.h"
#include "engine/resources/ResourceFolder.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/alarms/DesktopReminders.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"
#include "services/cloud/transports/ServerCloudTransport.h"
#include "services/crashes/CrashHandler.h"
#include "services/crashes/LinuxCrashHandlers.h"
#include "services/desktop/Clipboard.h"
#include "services/desktop/Opener.h"
#include "services/desktop/ScreenCapture.h"
#include "services/device/Device.h"
#include "services/device/NetworkWatch.h"
#include "services/device/ReadMachineInfo.h"
#include "services/web/CurlHttpClient.h"

#include <cstdio>
#include <cstdlib>
#include <optional>
#include <random>
#include <SDL2/SDL_hints.h>
#include <SDL2/SDL_messagebox.h>
#include <unistd.h>

namespace
{
constexpr int SystemTargetFrameRate = 60;
constexpr Vec2 UsualWindowSize{540, 960};

// "de_DE.UTF-8" becomes "de-DE". Other programs look for the player's language in the same places.
std::string SystemLanguage()
{
    std::string locale;
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (locale.empty())
            locale = EnvironmentValue(name);
    if (locale.empty() || locale[0] == 'C' || locale == "POSIX")
        return "en";
    // A list such as "de:en", the best language first.
    if (const std::string wanted = EnvironmentValue("LANGUAGE"); !wanted.empty())
        locale = wanted;
    locale = locale.substr(0, locale.find_first_of(":.@"));
    std::ranges::replace(locale, '_', '-');
    return locale;
}

int PlayJourney(const std::filesystem::path& script)
{
    JourneyWorld world;
    const auto failures = Journey(world, std::filesystem::absolute(script), std::filesystem::current_path()).Play();
    for (const std::string& failure : failures)
        std::printf("%s\n", failure.c_str());
    return failures.empty() ? 0 : 1;
}

// SDL_VIDEODRIVER can name another way to show a window.
bool HasDisplay()
{
    return !(EnvironmentValue("DISPLAY") + EnvironmentValue("WAYLAND_DISPLAY") + EnvironmentValue("SDL_VIDEODRIVER"))
                .empty();
}

// Without a display, the program restarts on a virtual one.
int Measure(const char* program)
{
    if (!HasDisplay())
    {
        execlp("xvfb-run", "xvfb-run", "-a", "-s", "-screen 0 1080x1920x24 -noreset", program, "--benchmark", nullptr);
        throw std::runtime_error("There is no display; install the package xvfb to use a virtual one.");
    }
    RunBenchmark();
    return 0;
}

std::unique_ptr<CloudTransport> OpenCloudTransport(
    const std::optional<ServerAddress>& server, const std::filesystem::path& data, CurlHttpClient& web,
    const Device& device)
{
    std::unique_ptr<CloudTransport> transport;
    if (server)
        transport = std::make_unique<ServerCloudTransport>(*server, web, device);
    else
        transport = std::make_unique<EmbeddedCloudTransport>(
            std::make_shared<CloudCore>(EmbeddedCloudTransport::OptionsInFile(data / "cloud" / "cloud.db")));
    transport->SessionsFile = data / CloudTransport::SessionsFileName;
    return transport;
}

// Without a host for reports, nobody else would ever see these records.
void PrintCrashes(const CrashHandler& crashes)
{
    for (const CrashReadResult& crash : crashes.GetLastCrashes().LastCrashes)
        std::fprintf(stderr, "The game had a problem in an earlier run: %s\n", crash.ToString().c_str());
}

// At every start, X11 reads half a megabyte of rules for accents, unless it finds its cache in this folder. It never
// keeps a cache for root.
void SetComposeCacheFolder(const std::filesystem::path& folder)
{
    std::error_code ignored;
    std::filesystem::create_directory(folder, ignored);
    setenv("XCOMPOSECACHE", folder.c_str(), false);
}

int Play(const StartOptions& options, const std::vector<std::string>& commandLine)
{
    if (!HasDisplay())
        throw std::runtime_error("There is no display to open a window on; --journey FILE plays a script without one.");
    // Declared first, so that the folder is deleted last.
    std::optional<TemporaryFolder> temporaryFolder;
    if (options.IsFresh)
        temporaryFolder.emplace();
    const std::filesystem::path data = temporaryFolder        ? temporaryFolder->Path()
                                       : options.Data.empty() ? UserDataFolder()
                                                              : options.Data;
    const FolderLock lock(data);
    SetComposeCacheFolder(data / "accents");
    // The desktop shows this name in its volume control, and as the reason why the screen stays on.
    SDL_SetHint(SDL_HINT_APP_NAME, "Tessarine Cove");
    // By default the click that brings a window to the front does nothing else, and a word drawn with it is lost.
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    Device device;
    LinuxCrashHandlers nativeHandlers(commandLine);
    CrashHandler crashes(data, nativeHandlers, device.ApiLevel);
    PrintCrashes(crashes);
    device.Language = SystemLanguage();
    ReadMachineInfo(device);
    device.IsDevelopment = options.IsDeveloper;
    CurlHttpClient web;
    const std::optional<ServerAddress> server = JoinedServer(options, data);
    const std::unique_ptr<CloudTransport> cloud = OpenCloudTransport(server, data, web, device);
    DesktopReminders reminders(
        {.Data = data,
         .Resources = ResourceFolder(),
         .HasTimer = !temporaryFolder && options.Data.empty(),
         .OnWanted = GameLoop::Wake});
    App app({
        .Clock = std::make_unique<SystemClock>(),
        .DataFolder = data,
        .Resources = ResourceFolder(),
        .WindowSize = options.Size ? *options.Size : Window::FitToDisplay(UsualWindowSize),
        .Threads = 2,
        .Seed = std::random_device()(),
    });
    app.Services().BindInstance(device);
    app.Services().BindInstance(*cloud);
    app.Services().BindInstance(crashes);
    app.Services().BindInstance<LinuxCrashHandlers, INativeCrashHandlers>(nativeHandlers);
    app.Services().BindInstance<DesktopReminders, IReminderDesktop>(reminders);
    app.Services().BindInstance<CurlHttpClient, HttpClient>(web);
    app.Services().Bind<DesktopOpener, IOpener>();
    app.Services().Bind<DesktopClipboard, IClipboard>();
    if (server && !server->IsOnThisMachine)
        app.Services().Bind<NetworkWatch>().Eager();
    Json settings = options.Settings.IsNull() ? Json::Object() : options.Settings;
    if (server)
        settings.Set("ReportsHost", server->Url);
    StartGame(app, settings);
    reminders.Start();
    if (!options.Language.empty())
        app.Services().Get<LocalizationUtils>().SetLocaleName(options.Language);
    // Builds the first scene before the window opens.
    app.Step(0);
    GameWindow window(app);
    WindowCapture capture(app, window);
    app.Services().BindInstance<WindowCapture, IScreenCapture>(capture);
    ReadScreenInfo(device);
    GameLoop loop(app, window, SystemTargetFrameRate);
    loop.OnFrame.Add(&nativeHandlers, &LinuxCrashHandlers::OnFrame);
    loop.OnPaused.Add(&nativeHandlers, &LinuxCrashHandlers::SetBackground);
    loop.Run();
    // From here on, a slow shutdown must not be recorded as a hang, nor a display that closes first, as at a logout, as
    // a crash.
    nativeHandlers.MarkExpectedQuit();
    return 0;
}
}

int main(int count, char** arguments)
{
    PrepareHeap();
    // SDL 2 would fall back to an invisible window. SDL 3, which newer systems have behind SDL 2, would prefer Wayland:
    // there the window may have no title bar, and without a graphics card it costs nine times as much.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "x11,wayland");
    try
    {
        const auto options = StartOptions::Parse({arguments + 1, arguments + count});
        if (options.IsHelp)
            return std::fputs(ReadPackaged(ResourceFolder() / "options.txt").c_str(), stdout) < 0;
        if (options.IsBenchmark)
            return Measure(arguments[0]);
        if (options.ToPublish)
            return std::fputs(PrepareTextToPublish(*options.ToPublish).c_str(), stdout) < 0;
        return options.Journey.empty() ? Play(options, {arguments, arguments + count}) : PlayJourney(options.Journey);
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        // Nobody reads the output of a game that the desktop's menu has started. A game that is already running comes
        // to the front instead.
        if (count == 1 && !isatty(STDERR_FILENO) && !dynamic_cast<const FolderIsTaken*>(&error))
            SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Tessarine Cove", error.what(), nullptr);
        return 1;
    }
}
