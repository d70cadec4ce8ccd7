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

// Puts a portrait on. A locked one is bought first; without the coins the shop opens.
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
