#include "game/cove/PlayerProfileButtonView.h"

#include "engine/controls/Button.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/profile/AvatarView.h"
#include "game/profile/dialog/PlayerProfileDialogController.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"

PlayerProfileButtonView& PlayerProfileButtonView::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("ProfileButton", place);
    auto& view = node.Add<PlayerProfileButtonView>();
    view._avatar = AvatarView::Build(node, Place::Center(place.SizeDelta));
    node.Add<Button>().OnClick.Add(&view, &PlayerProfileButtonView::OnClick);
    node.Add<PressLook>(node);
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    node.Add<ElementUnLocker>(UnLockElementType::PlayerProfile, Ref(view), UnLockerUpdateEvent::OnMainMenuEnable);
    node.SetActive(false);
    return view;
}

void PlayerProfileButtonView::Construct()
{
    _profile->OnProfileChangedEvent.Add(this, &PlayerProfileButtonView::UpdateAvatar);
}

void PlayerProfileButtonView::OnEnable()
{
    UpdateAvatar(_profile->GetUserProfile());
}

void PlayerProfileButtonView::OnClick()
{
    // The configuration may show the portrait at an earlier level than the one that opens the profile.
    if (_player->IsGameElementUnLock(EnumName(UnLockElementType::PlayerProfile)))
        _dialogs->ShowDialog<PlayerProfileDialogController>().SetupOpenedFrom("portrait");
}

void PlayerProfileButtonView::UpdateAvatar(const UserProfile& profile)
{
    _avatar->UpdateView(profile.Avatar);
}
