#pragma once

#include "engine/tweens/Sequence.h"
#include "game/profile/avatars/AvatarsService.h"
#include "kit/widgets/forms/CommandButton.h"

class AppAnalytics;
class DialogsManager;
class HideableCoinsCountView;
class InputController;
class PlayerSettings;
class SoundManager;

class IBuyAvatarAnimator
{
public:
    virtual ~IBuyAvatarAnimator() = default;
    virtual Sequence AnimateAvatarBuy(const ProfileAvatar& avatar) = 0;
};

// The coin counter slides in, counts the price down and goes again.
class BuyAvatarAnimator : public Component, public IBuyAvatarAnimator
{
public:
    explicit BuyAvatarAnimator(HideableCoinsCountView& coins);

    Sequence AnimateAvatarBuy(const ProfileAvatar& avatar) override;

private:
    Ref<HideableCoinsCountView> _coinCountView;
    Service<SoundManager> _soundManager;
    Service<InputController> _input;
};

// Puts on the ProfileAvatar that is its parameter. A locked one is bought first; without the coins the shop opens.
class UpdateAvatarCommand : public ICommand
{
public:
    UpdateAvatarCommand(
        DialogsManager& dialogs, PlayerSettings& player, IAvatarsService& avatars, IBuyAvatarAnimator& animator,
        AppAnalytics& analytics);

    void Execute(const std::any& parameter) override;

private:
    bool TryPay(const ProfileAvatar& avatar);
    void ChangeAvatar(const ProfileAvatar& avatar);

    DialogsManager& _dialogsManager;
    PlayerSettings& _playerSettings;
    IAvatarsService& _avatarsService;
    IBuyAvatarAnimator& _buyAvatarAnimator;
    AppAnalytics& _analytics;
};
