#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/dive/progress/DepthSecretsProgressService.h"

class Label;
class RadialProgressView;

// The medal of the final screen: a ring that shows the progress through the pack, with the submarine and its depth
// inside.
class DepthSecretsProgressView : public Component
{
public:
    static DepthSecretsProgressView& Build(Node& parent);

    void Setup(const DepthSecretsProgressViewModel& viewModel);
    Tween UpdateAnimated(const DepthSecretsProgressViewModel& viewModel, float speed, float maxDuration);
    // Fills the ring, then counts up to the new depth.
    Sequence UpdateToNextDepthAnimated(
        const DepthSecretsProgressViewModel& viewModel, float speed, float progressTime, float depthTime);
    // Shows or hides the percentage.
    void ChangeProgressTextActive(bool isActive);
    // The number of the level, beside the medal. It is shown only while the medal is as small as the header's ring.
    Label& LevelText() const { return *_levelText; }
    void UpdateLevelTextToNextLevel();

private:
    void SetDepthText(int depth);

    Ref<RadialProgressView> _ring;
    Ref<Label> _depthText;
    Ref<Label> _levelText;
    DepthSecretsProgressViewModel _current;
};

// Moves the medal from the place of the header's ring to its own place on the final screen, and back.
class DepthSecretsFinalScreenProgressAnimator : public Component
{
public:
    void ResetToSimpleView();
    // The simple view has the number of the level, the full view does not.
    Tween GetSwitchToSimpleViewAnimation();
    Tween GetSwitchToFullViewAnimation();
    Sequence GetShowAnimation();
    Sequence GetHideAnimation();

private:
    Vec2 HidePosition() const;
};
