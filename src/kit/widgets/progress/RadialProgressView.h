#pragma once

#include "engine/drawing/shapes/ArcView.h"
#include "engine/tweens/Tween.h"
#include "kit/look/Colors.h"

class SoundManager;

enum class RingKind
{
    // 88 in headers, 126 around a daily level.
    Small,
    SmallDeep,
    // 312, the great one of a completed level.
    Medal,
};

// How far something has come, on a ring that fills clockwise from the top. What stands within it is added to its node.
class RadialProgressView : public Component
{
public:
    explicit RadialProgressView(ArcView& arc) : _arc(arc) {}
    void Construct(SoundManager* sounds) { _sounds = sounds; }

    // Each per cent is heard while it moves.
    bool IsPlaySound = false;

    // The same ring on another ground.
    void SetLook(RingKind kind, Color color);

    // 0 to 1.
    float Value() const { return _value; }
    void SetValue(float value);
    // A way that is under way is finished first.
    Tween MoveTo(float value, float seconds);
    // The whole ring would take that many seconds, but no way takes more than the greatest number.
    Tween MoveTo(float value, float secondsForAll, float maxSeconds);

private:
    void Show(float value);
    void Move(float value);

    Ref<ArcView> _arc;
    SoundManager* _sounds = nullptr;
    float _value = 0;
};

// The line keeps its proportion to the size of the ring.
RadialProgressView& AddRing(Node& parent, const Place& place, RingKind kind, Color color = Colors::Kelp);
