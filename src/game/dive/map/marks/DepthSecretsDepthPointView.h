#pragma once

#include "engine/tweens/Sequence.h"
#include "game/dive/DepthSecretsRemoteConfig.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/route/DepthSecretsMapTemplates.h"

class EffectsPool;
class Image;
class Label;
class SoundManager;

enum class DepthSecretsDepthPointViewStateType
{
    Default,
    Passed,
};

struct DepthSecretsDepthPointViewModel
{
    int Depth = 0;
    Vec2 Position;
    DepthSecretsDepthPointViewStateType ViewStateType = DepthSecretsDepthPointViewStateType::Default;
    // Empty where no reward waits.
    std::vector<DepthSecretsRewardType> RewardTypes;
    DepthSecretsDepthPointRewardConfig RewardConfig;
};

// One part of a reward, afloat beside its depth point.
class DepthSecretsRewardBubbleView : public PoolableObject
{
public:
    static DepthSecretsRewardBubbleView& Build(Node& parent);

    DepthSecretsRewardType RewardType = DepthSecretsRewardType::Nothing;

    void Setup(DepthSecretsRewardType rewardType, Vec2 offset);
    // It swells, pops and goes back to its pool.
    Sequence GetBubbleAnimation();
    // The same, and its goods fly out.
    Sequence DoAnimationWithBubbleAnimation(const Tween& collectAnimation);

private:
    void Sparkle();

    Ref<Image> _bubble;
    Ref<Image> _reward;
    Service<ScrollViewsPool> _pool;
    Service<EffectsPool> _effects;
    Service<SoundManager> _sounds;
};

// A depth on the map, and the bubbles of the reward that waits there.
class DepthSecretsDepthPointView : public PoolableObject, public IScrollView
{
public:
    static DepthSecretsDepthPointView& Build(Node& parent);

    int Depth = 0;

    DepthSecretsDepthPointView& Setup(const DepthSecretsDepthPointViewModel& viewModel);
    void SetState(DepthSecretsDepthPointViewStateType state);
    // Shows a bubble for each type, but no more than the layout has places for.
    void UpdateReward(
        const DepthSecretsDepthPointRewardConfig& config, const std::vector<DepthSecretsRewardType>& rewardTypes);
    // Takes the first bubble of this type out of the view, so that the caller can pop it. Null if there is none.
    DepthSecretsRewardBubbleView* PopRewardView(DepthSecretsRewardType rewardType);

    void OnReset() override;

private:
    void ClearReward();

    Ref<Image> _mark;
    Ref<Label> _depthText;
    Ref<Image> _plate;
    std::vector<DepthSecretsRewardBubbleView*> _rewardViews;
    Service<ScrollViewsPool> _pool;
};
