#include "game/profile/avatars/ProfileAvatarsDialogController.h"

#include "engine/layout/GridGroup.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/avatars/AvatarViewDialog.h"
#include "game/profile/avatars/UpdateAvatarCommand.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
Node& AddAvatarGrid(Node& panel, const char* title, float top, float height)
{
    AddLabel(panel, Place::TopRow(56, top, 52, 52), Style::RowLabel, title, Colors::Ink, AlignX::Left);
    Node& grid = panel.AddNode("Avatars", Place::TopRow(height, top + 76));
    grid.Add<GridGroup>(GridSettings{.CellSize = AvatarViewDialog::Size, .Spacing = {22, 40}, .Columns = 4});
    return grid;
}
}

ProfileAvatarsDialogController& ProfileAvatarsDialogController::Build(Node& parent)
{
    // As high as the profile, which it covers.
    auto& dialog = AddDialog<ProfileAvatarsDialogController>(
        parent, {.Title = "Player.Profile.Avatars.Title", .Height = 1344, .ClosesOnBackgroundClick = false});
    Node& panel = dialog.Panel();
    dialog._anonymousAvatars = AddAvatarGrid(panel, "Player.Profile.Avatars.Free", 188, 424);
    AddColorRect(panel, Place::TopRow(3, 728, 48, 48), Colors::Divider);
    dialog._tierAvatars = AddAvatarGrid(panel, "Player.Profile.Avatars.Paid", 752, 192);

    AddButton(panel, Place::Bottom({560, 136}, 60), Coral, "Player.Profile.Avatars.Save", {.Name = "SaveButton"})
        .OnClick.Add(&dialog, &ProfileAvatarsDialogController::OnSaveButtonCklick);
    dialog._updateAvatarCommand = dialog.GetNode().Add<UpdateAvatarCommand>(
        dialog.GetNode().Add<BuyAvatarAnimator>(AddHideableCoinsCountView(dialog.GetNode(), 184)));
    return dialog;
}

void ProfileAvatarsDialogController::Construct(GlobalEventManager& events)
{
    events.OnPlayerSettingsRestored.Add(this, &ProfileAvatarsDialogController::OnPlayerSettingsRestored);
}

void ProfileAvatarsDialogController::ShowDialog(Callback<> onComplete)
{
    _analytics->TrackAvatarsDialogOpen();
    _isSaveButtonClicked = false;
    BaseDialogController::ShowDialog(std::move(onComplete));
}

void ProfileAvatarsDialogController::SetupAvatars(const std::vector<ProfileAvatar>& avatars)
{
    _avatarsService->AvatarChanged.Add(this, &ProfileAvatarsDialogController::UpdateAvatarViews);
    for (const ProfileAvatar& avatar : avatars)
    {
        if (avatar.IsCurrent)
            _oldAvatar = avatar;
        _avatarViews.emplace_back(CreateAvatar(avatar));
    }
}

AvatarViewDialog& ProfileAvatarsDialogController::CreateAvatar(const ProfileAvatar& avatar)
{
    auto& view =
        _uiElementsPool->GetFromPool<AvatarViewDialog>(avatar.IsAnonymous ? *_anonymousAvatars : *_tierAvatars);
    view.UpdateState(avatar);
    view.OnClick.Add(&*_updateAvatarCommand, &UpdateAvatarCommand::Execute);
    return view;
}

void ProfileAvatarsDialogController::UpdateAvatarViews(const AvatarChangedEventArgs& change)
{
    UpdateAvatarView(change.Previous);
    UpdateAvatarView(change.Current);
}

void ProfileAvatarsDialogController::UpdateAvatarView(const ProfileAvatar& avatar)
{
    for (const auto& view : _avatarViews)
        if (view->AvatarId() == avatar.Id)
            view->UpdateState(avatar);
}

void ProfileAvatarsDialogController::OnSaveButtonCklick()
{
    _isSaveButtonClicked = true;
    CloseDialog();
}

void ProfileAvatarsDialogController::CloseDialogByManager(Callback<> onComplete)
{
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
    if (!_isSaveButtonClicked && _oldAvatar)
        _avatarsService->ChangeAvatar(*_oldAvatar);
}

void ProfileAvatarsDialogController::OnReset()
{
    for (const auto& view : std::exchange(_avatarViews, {}))
        _uiElementsPool->ReturnToPool(*view);
    _avatarsService->AvatarChanged.RemoveAll(this);
    _oldAvatar.reset();
}

// In the restored game, other portraits may be bought and in use.
void ProfileAvatarsDialogController::OnPlayerSettingsRestored()
{
    if (!IsOpened())
        return;
    OnReset();
    SetupAvatars(_avatarsService->GetAvatars(_profiles->GetUserProfile()));
}
