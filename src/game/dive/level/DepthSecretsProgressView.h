#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/dive/progress/DepthSecretsProgressService.h"

class Label;
class RadialProgressView;

// The medal of the final screen: a ring with the way through the pack, round the submarine and its depth.
class DepthSecretsProgressView : public Component
{
public:
    static DepthSecretsProgressView& Build(Node& parent);

    void Setup(const DepthSecretsProgressViewModel& viewModel);
    Tween UpdateAnimated(const DepthSecretsProgressViewModel& viewModel, float speed, float maxDuration);
    // The ring closes, then the depth counts on.
    Sequence UpdateToNextDepthAnimated(
        const DepthSecretsProgressViewModel& viewModel, float speed, float progressTime, float depthTime);
    // The per cents.
    void ChangeProgressTextActive(bool isActive);
    // It stands beside the medal while that is as small as the header's ring.
    Label& LevelText() const { return *_levelText; }
    void UpdateLevelTextToNextLevel();

private:
    void SetDepthText(int depth);

    Ref<RadialProgressView> _ring;
    Ref<Label> _depthText;
    Ref<Label> _levelText;
    DepthSecretsProgressViewModel _current;
};

// Brings the medal on its node from the place of the header's ring, and back there.
class DepthSecretsFinalScreenProgressAnimator : public Component
{
public:
    void ResetToSimpleView();
    // The number of the level comes and goes.
    Tween GetSwitchToSimpleViewAnimation();
    Tween GetSwitchToFullViewAnimation();
    Sequence GetShowAnimation();
    Sequence GetHideAnimation();

private:
    Vec2 HidePosition() const;
};
