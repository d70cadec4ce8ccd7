#pragma once

#include "game/profile/avatars/AvatarsService.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class AvatarViewDialog;
class IUserProfileProvider;
class UIElementsPool;
class UpdateAvatarCommand;

// Lists all portraits; a tap selects one. Closing without "Save" brings the old one back, but bought portraits stay
// bought.
class ProfileAvatarsDialogController : public BaseDialogController
{
public:
    static ProfileAvatarsDialogController& Build(Node& parent);
    void Construct(GlobalEventManager& events);

    // Call this right after opening the dialog.
    void SetupAvatars(const std::vector<ProfileAvatar>& avatars);

    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    AvatarViewDialog& CreateAvatar(const ProfileAvatar& avatar);
    void UpdateAvatarViews(const AvatarChangedEventArgs& change);
    void UpdateAvatarView(const ProfileAvatar& avatar);
    void OnSaveButtonCklick();
    void OnPlayerSettingsRestored();

    Service<UIElementsPool> _uiElementsPool;
    Service<IAvatarsService> _avatarsService;
    Service<IUserProfileProvider> _profiles;
    Service<AppAnalytics> _analytics;
    Ref<UpdateAvatarCommand> _updateAvatarCommand;
    Ref<Node> _anonymousAvatars;
    Ref<Node> _tierAvatars;
    std::vector<Ref<AvatarViewDialog>> _avatarViews;
    std::optional<ProfileAvatar> _oldAvatar;
    bool _isSaveButtonClicked = false;
};
