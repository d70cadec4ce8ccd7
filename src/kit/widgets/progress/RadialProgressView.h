#pragma once

#include "engine/drawing/shapes/ArcView.h"
#include "engine/tweens/Tween.h"
#include "kit/look/Colors.h"

class Label;
class LocalizationController;
class SoundManager;

enum class RingKind
{
    // The size is 88 in headers and 104 on advertisements.
    Small,
    SmallDeep,
    // The large ring of a completed level, with a size of 312.
    Medal,
};

// Shows progress on a ring that fills clockwise from the top. Add what should appear inside the ring to its node.
class RadialProgressView : public Component
{
public:
    explicit RadialProgressView(ArcView& arc) : _arc(arc) {}

    // Plays a sound for every per cent while the ring is filling.
    bool IsPlaySound = false;

    // Adapts the ring to another background.
    void SetLook(RingKind kind, Color color);

    // Sets a node that moves with the end of the line and stays upright. It must be a child of the ring and be placed
    // where the line begins.
    void SetPin(Node& pin);
    // Sets a node that rotates clockwise with the end of the line, together with its children.
    void SetReferencePoint(Node& point);
    // Sets a label that shows the value, such as "38%".
    void SetValueText(Label& text);
    void ChangeTextActive(bool isActive);
    // Chooses what the label shows: a percentage, rounded or cut off, or in endless levels a distance such as "2.50
    // km". infinityLevelId is -1 for all other levels.
    void UpdateViews(int infinityLevelId, bool round);

    // 0 to 1.
    float Value() const { return _value; }
    // Sets the value immediately and stops a running animation.
    void UpdateProgress(float value);
    void ResetProgress() { UpdateProgress(0); }
    // Animates to a value; an animation that is still running is finished first. The callback receives every value on
    // the way.
    Tween UpdateProgressAnimate(float value, float seconds, const Callback<float>& updateAction = {});
    // Animates to a value at a speed of secondsForAll for the whole ring, but never for longer than maxSeconds.
    Tween SetProgressValue(float value, float secondsForAll, float maxSeconds);

private:
    void Show(float value);
    void ShowWithSound(float value);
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

// The width of the line is proportional to the size of the ring.
RadialProgressView& AddRing(Node& parent, const Place& place, RingKind kind, Color color = Colors::Kelp);
