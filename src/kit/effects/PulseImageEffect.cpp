#include "kit/effects/PulseImageEffect.h"

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"

namespace
{
constexpr float Duration = 1;
constexpr float Delay = 0.3f;
constexpr float MaxScale = 1.5f;
// Enough copies for each to have faded before it is used again.
constexpr int Copies = 4;
static_assert(Copies * Delay > Duration);
}

PulseImageEffect& PulseImageEffect::AddTo(Node& parent, const Place& place, const std::string& picture)
{
    Node& node = parent.AddNode("Pulse", place);
    for (int i = 0; i < Copies; ++i)
        AddImage(node, Place::Fill(), picture).GetNode().SetOpacity(0);
    return node.Add<PulseImageEffect>();
}

void PulseImageEffect::OnUpdate(float seconds)
{
    _secondsToPulse -= seconds;
    if (_secondsToPulse >= 0)
        return;
    _secondsToPulse = Delay;
    Node& copy = *GetNode().Children()[_next++ % Copies];
    copy.SetOpacity(1);
    copy.SetScale(1);
    Sequence pulse;
    pulse.Append(Tween::Fade(copy, 0, Duration)).Join(Tween::Scale(copy, MaxScale, Duration)).SetTag(this);
}

void PulseImageEffect::OnDisable()
{
    Tweens::Complete(this);
}
