#include "app/composition/Room.h"
#include "app/journeys/JourneyDesktop.h"
#include "game/support/AppsLinksHelper.h"
#include "game/support/DataEncrypt.h"
#include "game/support/FeedbackHelper.h"
#include "game/support/ScreenshotManager.h"
#include "game/support/ShareManager.h"
#include "services/desktop/ShareSheet.h"

namespace
{
void InstallSupportForGame(Container& game)
{
    game.Bind<AppsLinksHelper>();
    game.Bind<ScreenshotManager>();
    game.Bind<LocalShareSheet, IShareSheet>();
    game.Bind<ShareImageAndroid, IShareImageInterface>();
    game.Bind<ShareManager>();
    game.Bind<DataEncrypt>();
    game.Bind<FeedbackHelper>();
}

void InstallSupportForScene(Container& scene, Node&)
{
    scene.Bind<MailSettingsRow, ISettingsFeature>();
}
}

Room SupportRoom()
{
    return {
        .InstallForGame = InstallSupportForGame,
        .InstallForScene = InstallSupportForScene,
        .MakeWorldPart = [](JourneyWorld&) -> std::unique_ptr<JourneyWorldPart>
        { return std::make_unique<JourneyDesktop>(); },
    };
}
