#pragma once

#include "game/advertising/rewarded/ButtonStateView.h"
#include "game/hints/offers/HintRewardedButtonRemoteConfig.h"
#include "game/levels/unlocking/ILockableElement.h"

class Button;
class Chip;

// The face of the video button of a level. It is seen when the player has come far enough and it has something to give.
class RewardedVideoHintView : public Component, public ILockableElement, public IButtonStateView
{
public:
    static RewardedVideoHintView& Build(Node& parent, const Place& place);

    Button& GetButton() const { return *_button; }
    // These two draw attention to the button in the level of its tutorial.
    Node& LightEffect() const { return *_light; }
    Node& TutorialCursor() const { return *_cursor; }

    void InitializeFromConfig(const HintRewardedConfig& hintRewardedConfig, const std::string& locale);

    void UpdateState(bool isAvailable) override { isAvailable ? EnableView() : DisableView(); }
    void EnableView() { SetUsable(true); }
    void DisableView() { SetUsable(false); }
    void ActivateView() { SetShown(true, _isUnlocked); }
    void DeactivateView() { SetShown(false, _isUnlocked); }

    // Shows nothing here: a dialog explains the button when it is first used.
    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void Unlock() override { SetShown(_isActive, true); }
    void ShowLocked(int) override { SetShown(_isActive, false); }
    void LockBack(int) override { SetShown(_isActive, false); }

private:
    void SetUsable(bool isUsable);
    void SetShown(bool isActive, bool isUnlocked);

    HintRewardedButtonViewConfig _viewConfig;
    Ref<Node> _content;
    Ref<Button> _button;
    Ref<Image> _icon;
    Ref<Node> _rewardedImageParent;
    Ref<Image> _smallIcon;
    Ref<Chip> _textPanel;
    Ref<Node> _light;
    Ref<Node> _cursor;

    Color _enableColor;
    bool _isActive = false;
    bool _isUnlocked = false;
};
