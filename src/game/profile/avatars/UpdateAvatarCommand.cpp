#include "game/profile/avatars/UpdateAvatarCommand.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/store/shop/StoreDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"

BuyAvatarAnimator::BuyAvatarAnimator(HideableCoinsCountView& coins) : _coinCountView(coins) {}

Sequence BuyAvatarAnimator::AnimateAvatarBuy(const ProfileAvatar& avatar)
{
    _soundManager->PlaySound(AudioName::ButtonBuyForShells);
    Sequence sequence;
    sequence.Append(_coinCountView->Show(3))
        .Append(_coinCountView->PlayCounterAnimation(-avatar.Cost, 0.5f))
        .Append(_coinCountView->Hide(true))
        .AppendCallback(&*_input, &InputController::ForceUnlock)
        .HoldInput(*_input, *this);
    return sequence;
}

void UpdateAvatarCommand::Execute(const ProfileAvatar& avatar)
{
    if (avatar.IsUnlocked || TryPay(avatar))
        ChangeAvatar(avatar);
    else
        _dialogsManager->ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, "profile_avatar");
}

bool UpdateAvatarCommand::TryPay(const ProfileAvatar& avatar)
{
    if (avatar.Cost <= 0)
        return true;
    const Json source = BiAnalyticsHelper::BuildOutcomeParameters("avatars_dialog", CurrencySourceType::Meta);
    if (_playerSettings->CoinsCount < avatar.Cost || !_playerSettings->TryChangeCoinsCount(-avatar.Cost, source))
        return false;
    _buyAvatarAnimator.AnimateAvatarBuy(avatar);
    _analytics->TrackBuyAvatar(avatar.Id);
    return true;
}

void UpdateAvatarCommand::ChangeAvatar(const ProfileAvatar& avatar)
{
    _analytics->TrackSelectAvatar(avatar.Id);
    _avatarsService->ChangeAvatar(avatar);
}
