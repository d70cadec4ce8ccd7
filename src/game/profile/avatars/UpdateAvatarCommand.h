#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/profile/avatars/AvatarsService.h"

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

// Shows the coin counter, counts the price down and hides the counter.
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

// Changes the portrait. A locked one is bought first; if the player has too few coins, the shop opens instead.
class UpdateAvatarCommand : public Component
{
public:
    explicit UpdateAvatarCommand(IBuyAvatarAnimator& animator) : _buyAvatarAnimator(animator) {}

    void Execute(const ProfileAvatar& avatar);

private:
    bool TryPay(const ProfileAvatar& avatar);
    void ChangeAvatar(const ProfileAvatar& avatar);

    Service<DialogsManager> _dialogsManager;
    Service<PlayerSettings> _playerSettings;
    Service<IAvatarsService> _avatarsService;
    Service<AppAnalytics> _analytics;
    IBuyAvatarAnimator& _buyAvatarAnimator;
};
