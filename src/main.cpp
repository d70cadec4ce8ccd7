#include "base/files/TemporaryFolder.h"
#include "engine/app/GameLoop.h"
#include "engine/resources/ResourceFolder.h"
#include "game/app/StartGame.h"
#include "game/app/StartOptions.h"
#include "services/cloud/CloudServer.h"
#include "services/device/Device.h"
#include "services/web/CurlHttpClient.h"

#include <cstdio>
#include <cstdlib>
#include <optional>
#include <random>

namespace
{
std::string Environment(const char* name)
{
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::filesystem::path UserDataFolder()
{
    const std::string data = Environment("XDG_DATA_HOME");
    const std::filesystem::path home = Environment("HOME");
    return (data.empty() ? home / ".local" / "share" : std::filesystem::path(data)) / "tessarine-cove";
}

// "de_DE.UTF-8" becomes "de-DE".
std::string SystemLanguage()
{
    std::string language = Environment("LANG").substr(0, 5);
    if (language.size() < 2 || language[0] == 'C')
        return "en";
    if (language.size() > 2)
        language[2] = '-';
    return language;
}

std::unique_ptr<Screen> OpenScreen(App& app)
try
{
    return std::make_unique<Screen>(
        app.Services().Get<Pictures>(), app.Services().Get<Fonts>(), app.WindowSize(), Window::Kind::Shown,
        app.CurrentStage()->Nodes);
}
catch (const std::exception& error)
{
    throw std::runtime_error(std::string(error.what()) + " ./play --journey FILE plays a script without a window.");
}

int Play(const StartOptions& options)
{
    // Declared first: the folder goes last.
    std::optional<TemporaryFolder> fresh;
    if (options.IsFresh)
        fresh.emplace();
    Device device;
    device.Language = options.Language.empty() ? SystemLanguage() : options.Language;
    CloudServer cloud;
    App app({
        .Clock = std::make_unique<SystemClock>(),
        .DataFolder = fresh                  ? fresh->Path()
                      : options.Data.empty() ? UserDataFolder()
                                             : options.Data,
        .Resources = ResourceFolder(),
        .WindowSize = options.Size,
        .Threads = 2,
        .Seed = std::random_device()(),
    });
    app.Services().BindInstance(device);
    app.Services().BindInstance(cloud);
    app.Services().Bind<CurlHttpClient, HttpClient>();
    StartGame(app);
    // Builds the first scene, so that its pictures are read while the window opens.
    app.Step(0);
    const auto screen = OpenScreen(app);
    app.SetPainter(screen.get());
    GameLoop(app, *screen).Run();
    app.SetPainter(nullptr);
    return 0;
}
}

int main(int count, char** arguments)
{
    try
    {
        const auto options = StartOptions::Parse({arguments + 1, arguments + count});
        if (options.IsHelp)
            return std::fputs(StartOptions::Help(), stdout), 0;
        return Play(options);
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
