#include "app/composition/Room.h"
#include "app/journeys/JourneyBiServer.h"
#include "bi/BiAnalytics.h"
#include "bi/BiSettings.h"
#include "bi/files/LocalFileIo.h"
#include "bi/frame/ITimeProvider.h"
#include "bi/words/LevelTimeTracker.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/Files.h"
#include "engine/resources/TextResources.h"
#include "kit/application/AppVersion.h"
#include "services/device/BuildSettings.h"
#include "services/device/Device.h"
#include "services/web/HttpClient.h"

namespace
{
// What the library for reports to our own server needs to know about this game.
class GameBiSettings : public Bi::BiSettings
{
public:
    GameBiSettings(const TextResources& texts, const BuildSettings& build, const Files& files)
        : BiSettings({
              .SettingsDocument = std::string(texts.LoadText("Configs/BiSettings")),
              .Host = build.ReportsHost,
              .Version = std::string(::AppVersion::Current),
              .Folder = files.PathOf(Bi::BiFilePaths::ModuleRootFolderName),
          })
    {
    }
};

void InstallBiForGame(Container& game)
{
    game.Bind<GameBiSettings, Bi::BiSettings>();
    game.Bind<Bi::EngineTimeProvider, Bi::ITimeProvider>();
    game.Bind<Bi::LocalFileIo>();
    game.Bind<Bi::BiAnalytics, Bi::IBiAnalytics>();
    game.Bind<Bi::LevelTimeTracker, Bi::ILevelTimeTracker>();
}

std::unique_ptr<JourneyWorldPart> MakeJourneyBiServer(JourneyWorld& world)
{
    return std::make_unique<JourneyBiServer>(world);
}
}

Room BiRoom()
{
    return {.InstallForGame = InstallBiForGame, .MakeWorldPart = MakeJourneyBiServer};
}
