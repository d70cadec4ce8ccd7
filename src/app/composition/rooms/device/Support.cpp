#include "app/composition/Room.h"
#include "app/journeys/PlayedDesktop.h"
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
        .ForGame = InstallSupportForGame,
        .ForScene = InstallSupportForScene,
        .Played = [](PlayedWorld&) -> std::unique_ptr<PlayedPart> { return std::make_unique<PlayedDesktop>(); },
    };
}
