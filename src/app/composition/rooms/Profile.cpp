#include "app/composition/Room.h"
#include "engine/app/App.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/avatars/AvatarViewDialog.h"
#include "game/profile/avatars/ProfileAvatarsConfig.h"
#include "game/profile/avatars/ProfileAvatarsDialogController.h"
#include "game/profile/dialog/GenderDropdown.h"
#include "game/profile/dialog/PlayerProfileDialogController.h"
#include "game/profile/GendersSource.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/settings/AccountEraser.h"
#include "game/profile/settings/DeleteAccountSettingsFeature.h"
#include "game/profile/settings/ExitSettingsFeature.h"
#include "game/profile/settings/SelectLanguageDialogController.h"
#include "game/profile/settings/SelectLanguageDialogControllerV2.h"
#include "game/profile/TextValidator.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/dialogs/ConfirmActionDialogController.h"
#include "kit/dialogs/WarningDialogController.h"
#include "kit/widgets/forms/KeyboardStrip.h"
#include "services/alarms/Alarms.h"
#include "services/cloud/client/CloudAuth.h"
#include "services/device/BuildSettings.h"

namespace
{
void InstallProfileForGame(Container& game)
{
    game.Bind<ProfileRemoteConfig, IJsonConfig>();

    game.Bind<UserProfileProvider, IUserProfileProvider>();
    game.Bind<GendersSourceRemoteConfig, IGendersSource>();
    game.Bind<ProfileAvatarsConfig>();
    game.Bind<AvatarsRepository, IAvatarsRepository>();
    game.Bind<AvatarsCostServiceRemoteConfig, IAvatarsCostService>();
    game.Bind<AvatarsService, IAvatarsService>();
    game.Bind<ProfilePlayerSettings>();
    game.Bind<TextValidator>();
}

void InstallProfileForScene(Container& scene, Node& root)
{
    scene.BindInstance<KeyboardStrip, ISystemKeyboard>(KeyboardStrip::Build(root));
    scene.Bind<ExitSettingsFeature, ISettingsFeature>();
    scene.Bind<DeleteAccountSettingsFeature, ISettingsFeature>();
    scene.Bind<AccountEraser>();

    auto& elements = scene.Get<UIElementsPool>();
    elements.AddTemplate<AvatarViewDialog>({.InitialSize = 0});
    elements.AddTemplate<GenderDropdownView>({.InitialSize = 0});
}
}

Room ProfileRoom()
{
    return {
        .InstallForGame = InstallProfileForGame,
        .InstallForScene = InstallProfileForScene,
        .Dialogs =
            {
                DialogOf<SettingsDialogController>(),
                DialogOf<SelectLanguageDialogControllerV2>(),
                DialogOf<SelectLanguageDialogController>(),
                DialogOf<ConfirmExitDialogController>(),
                DialogOf<DeleteAccountDialogController>(),
                DialogOf<DeleteAccountSuccessDialogController>(),
                DialogOf<PlayerProfileDialogController>(),
                DialogOf<ProfileAvatarsDialogController>(),
                DialogOf<ConfirmActionDialogController>(),
                DialogOf<WarningDialogController>(),
            },
    };
}
