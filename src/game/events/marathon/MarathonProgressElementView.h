#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/events/marathon/MarathonPlayerSettings.h"

class Image;
class Label;
class SoundManager;

// One step of the marathon: its reward on a card, above the points that it asks for.
class MarathonProgressElementView : public Component
{
public:
    static constexpr float Width = 208;

    static MarathonProgressElementView& Build(Node& parent);

    // The current step is the one that the player is working towards. It looks like a reached step.
    void Setup(const MarathonStepModel& model, bool isCurrent);
    const MarathonStepModel& Model() const { return _model; }
    Node& RewardsStartTransform() const { return *_reward; }
    // Ticks the step off: first its points, then its card.
    Sequence AnimateSwitchToOpen();

private:
    void UpdateState(MarathonProgressElementState state);
    void UpdatePointState(MarathonProgressElementState state);

    Service<SoundManager> _sounds;
    MarathonStepModel _model;
    Ref<Node> _reward;
    Ref<Node> _lock;
    Ref<Node> _glow;
    Ref<Node> _check;
    Ref<Image> _itemIcon;
    Ref<Image> _point;
    Ref<Label> _itemCountText;
    Ref<Label> _scoreText;
};
