#pragma once

#include "engine/drawing/shapes/ArcView.h"
#include "engine/tweens/Tween.h"
#include "kit/look/Colors.h"

class Label;
class LocalizationController;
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

    // Each per cent is heard while it moves.
    bool IsPlaySound = false;

    // The same ring on another ground.
    void SetLook(RingKind kind, Color color);

    // Travels with the end of the line and stays upright. It is a child of the ring that stands where the line begins.
    void SetPin(Node& pin);
    // Turns clockwise with the line, and with it whatever hangs on it.
    void SetReferencePoint(Node& point);
    // Tells the value: "38%".
    void SetValueText(Label& text);
    void ChangeTextActive(bool isActive);
    // How the text reads from now on. From an endless level on it is a distance instead: "2.50 km". Per cents are cut
    // off unless they are rounded.
    void UpdateViews(int infinityLevelId, bool round);

    // 0 to 1.
    float Value() const { return _value; }
    // At once; a way that is under way ends where it is.
    void UpdateProgress(float value);
    void ResetProgress() { UpdateProgress(0); }
    // A way that is under way is finished first. The callback hears each value on the way.
    Tween UpdateProgressAnimate(float value, float seconds, const Callback<float>& updateAction = {});
    // The whole ring would take that many seconds, but no way takes more than the greatest number.
    Tween SetProgressValue(float value, float secondsForAll, float maxSeconds);

private:
    void Show(float value);
    void Move(float value);
    std::string ValueText() const;

    Ref<ArcView> _arc;
    OptionalService<SoundManager> _sounds;
    OptionalService<const LocalizationController> _texts;
    Ref<Node> _pin;
    Vec2 _pinStart;
    Ref<Node> _referencePoint;
    Ref<Label> _valueText;
    int _infinityLevelId = -1;
    bool _isRounding = false;
    float _value = 0;
};

// The line keeps its proportion to the size of the ring.
RadialProgressView& AddRing(Node& parent, const Place& place, RingKind kind, Color color = Colors::Kelp);
