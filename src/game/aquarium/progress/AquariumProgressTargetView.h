#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

#include <string>

class Label;
class ProgressBar;
class SoundManager;

// One section of the bar, with a chest at its end and the number of stars that opens it.
class AquariumProgressTargetView : public Component
{
public:
    // Takes the picture of the closed chest; that of the open one has "-open" added to its name.
    static AquariumProgressTargetView& Build(Node& parent, const std::string& chest);

    // The section reaches from the previous target to its own.
    void Setup(int minProgress, int maxProgress, int progress);
    Vec2 ChestPosition() const { return _lockedImage->WorldCenter(); }

    // Both return an empty tween if the new stars do not affect this target.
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
