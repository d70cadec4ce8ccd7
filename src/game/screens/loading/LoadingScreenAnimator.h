#pragma once

#include "kit/dialogs/BaseDialogAnimator.h"

// Fades the loading screen. While the screen is visible, its fish swims in circles.
class LoadingScreenAnimator : public BaseDialogAnimator
{
public:
    // The fish swims through the area of its parent.
    LoadingScreenAnimator(Node& fish, Node& body) : _fish(fish), _body(body) {}

    void Setup() override { GetNode().SetOpacity(0); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

    void OnEnable() override;
    void OnDisable() override { Tweens::Kill(this); }

private:
    void Fade(float opacity, Callback<> onComplete);

    Ref<Node> _fish;
    Ref<Node> _body;
};
