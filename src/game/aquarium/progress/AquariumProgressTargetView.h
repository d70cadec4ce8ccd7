#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

#include <string>

class Label;
class ProgressBar;
class SoundManager;

// One stretch of the bar, with the chest at its end and the stars that it takes.
class AquariumProgressTargetView : public Component
{
public:
    // The picture of the closed chest; the open one has "-open" behind it.
    static AquariumProgressTargetView& Build(Node& parent, const std::string& chest);

    // It reaches from the target before it to its own.
    void Setup(int minProgress, int maxProgress, int progress);
    Vec2 ChestPosition() const { return _lockedImage->WorldCenter(); }

    // Both are none when the stars do not concern this target.
    Tween TryPlayProgressAnimation(int from, int to);
    Tween TryPlayUnlockAnimation(int from, int to);

private:
    float GetFillAmount(int progress) const;
    void SetState(bool isUnlocked);

    Service<SoundManager> _sounds;
    Ref<ProgressBar> _bar;
    Ref<Label> _valueText;
    Ref<Node> _lockedImage;
    Ref<Node> _unlockedImage;
    Ref<Node> _doneImage;
    int _minProgress = 0;
    int _maxProgress = 0;
    Tween _progressTween;
};
