#include "app/composition/Room.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/ProfileRemoteConfig.h"
#include "game/profile/settings/SelectLanguageDialogControllerV2.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "game/profile/UserProfile.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallProfileForGame(Container& game)
{
    game.Bind<ProfileRemoteConfig, IJsonConfig>();

    game.Bind<UserProfileProvider, IUserProfileProvider>();
    game.Bind<AvatarsService, IAvatarsService>();
    game.Bind<ProfilePlayerSettings>();
}
}

Room ProfileRoom()
{
    return {
        .ForGame = InstallProfileForGame,
        .Dialogs =
            {
                DialogOf<SettingsDialogController>(),
                DialogOf<SelectLanguageDialogControllerV2>(),
            },
    };
}
