#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/rewards/road/RewardRoadElementView.h"
#include "game/rewards/road/RewardRoadPlayerSettings.h"
#include "game/rewards/road/RewardRoadViewConfig.h"

class SoundManager;
class Tween;
struct Place;

// Makes a step of the road tappable, and moves it from one state to the next.
class RewardRoadElementController : public Component
{
public:
    static RewardRoadElementController& Build(Node& parent, const Place& place, WaySides side);

    Event<>& OnClick() const;
    RewardRoadElementView& View() const { return *Find<RewardRoadElementView>(); }
    const RoadRewardModel& Model() const { return _model; }

    void Setup(RoadElementState state, const RoadRewardModel& model, bool isLast);

    // Shakes the lock to show that the step cannot be collected yet.
    void AnimateLock();
    // The price disappears, the reward flies, then the tick appears.
    Sequence AnimateToComplete(const Tween& flight);
    Sequence AnimateToOpened();

private:
    const RewardRoadAnimationConfig _config;
    Service<SoundManager> _sounds;
    RoadRewardModel _model;
};
