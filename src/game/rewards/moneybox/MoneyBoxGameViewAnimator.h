#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/rewards/moneybox/MoneyBoxGameViewConfig.h"

class Sequence;

// Lets the small puffer fish sway when it can be opened and hop when it is full.
class MoneyBoxGameViewAnimator : public Component
{
public:
    MoneyBoxGameViewAnimator(Node& moneyBox, Node& storedIcons) : _moneyBox(moneyBox), _storedIcons(storedIcons) {}

    void StartRotationAnimation();
    void StartTwitchAnimation();
    void StopAnimation();
    void StartCoinsPanelScaleAnimation();
    void StopCoinsPanelScaleAnimation();

    void OnDisable() override;

private:
    void AppendTurns(const Sequence& sequence, std::initializer_list<float> angles, float stepDuration) const;

    const MoneyBoxGameViewConfig _config;
    Ref<Node> _moneyBox;
    Ref<Node> _storedIcons;
    Tween _moving;
    Tween _swelling;
};
