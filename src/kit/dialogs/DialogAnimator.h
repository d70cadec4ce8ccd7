#pragma once

#include "engine/drawing/shapes/ColorRect.h"
#include "engine/tweens/Sequence.h"
#include "kit/dialogs/BaseDialogAnimator.h"

#include <memory>

struct DialogAnimatorConfig : Object
{
    float ShowDuration = 0.5f;
    float HideDuration = 0.3f;
    float ShowBackgroundAlpha = 0.55f;
    Ease ShowContentEase = Ease::OutQuint;
    Vec2 ShowPosition;
    // Above the screen.
    Vec2 HidePosition{0, 1200};
    Ease HideEase = Ease::OutCubic;
};

// The screen dims, and the dialog slides down from above.
class DialogAnimator : public BaseDialogAnimator
{
public:
    DialogAnimator(ColorRect& background, Node& content) : _background(background), _content(content) {}

    // Without sliding, the dialog only fades in and out.
    void SetSliding(bool isSliding) { _isSliding = isSliding; }

    // Replaces the durations and positions that all dialogs share.
    void SetCustomConfig(std::shared_ptr<const DialogAnimatorConfig> config) { _customConfig = std::move(config); }
    void ClearCustomConfig() { _customConfig.reset(); }

    void Setup() override;
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    const DialogAnimatorConfig& Config() const { return _customConfig ? *_customConfig : *_config; }

    Ref<ColorRect> _background;
    Ref<Node> _content;
    Service<DialogAnimatorConfig> _config;
    std::shared_ptr<const DialogAnimatorConfig> _customConfig;
    bool _isSliding = true;
};
