#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class AquariumProgressTargetView;
class Label;
class SoundManager;

// The stars of an aquarium and the way to its chests, on the lower half of the card with its name.
class AquariumProgressView : public Component
{
public:
    // So many chests have a place.
    static constexpr size_t MaxTargets = 3;

    static AquariumProgressView& Build(Node& card);

    // The card grows and shrinks with it.
    void SetShown(bool isShown);
    void Setup(const std::vector<int>& targetValues, int progress);
    // Where stars land, and where a chest opens; in the world.
    Vec2 CounterPosition() const { return _star->WorldCenter(); }
    const AquariumProgressTargetView& GetTargetById(int index) const { return *_targets.at(size_t(index)); }

    Sequence PlayAddProgress(int oldProgress, int newProgress);
    Sequence PlayTargetsUnlock(int oldProgress, int newProgress);

private:
    void ProgressCounterPunchAnimation();

    Service<SoundManager> _sounds;
    Ref<Node> _star;
    Ref<Label> _counterText;
    std::vector<Ref<AquariumProgressTargetView>> _targets;
    size_t _targetCount = 0;
};
