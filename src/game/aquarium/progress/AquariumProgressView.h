#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class AquariumProgressTargetView;
class Label;
class SoundManager;

// Shows an aquarium's stars and the progress towards its chests, below its name on the same card.
class AquariumProgressView : public Component
{
public:
    // The bar has room for this many chests.
    static constexpr size_t MaxTargets = 3;

    static AquariumProgressView& Build(Node& card);

    // Also resizes the card.
    void SetShown(bool isShown);
    void Setup(const std::vector<int>& targetValues, int progress);
    // The target of flying stars, in world coordinates.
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
