#include "game/screens/scenery/AmbientMotion.h"

#include <cmath>
#include <numbers>

void AmbientMotion::AddDrift(Node& node, float unitsPerSecond)
{
    _movers.push_back({.Moved = node, .Speed = unitsPerSecond, .Start = node.Position()});
}

void AmbientMotion::AddSway(Node& node, Vec2 distance, float seconds)
{
    _movers.push_back({.Moved = node, .Distance = distance, .Seconds = seconds, .Start = node.Position()});
}

void AmbientMotion::OnLateUpdate()
{
    if (_tweens->LowFrameRateSeconds() == 0)
        return;
    _time += _tweens->LowFrameRateSeconds();
    for (const Mover& mover : _movers)
        if (mover.Moved)
            mover.Moved->SetPosition(PositionOf(mover, _time));
}

Vec2 AmbientMotion::PositionOf(const Mover& mover, float time)
{
    if (mover.Speed == 0)
    {
        const float swing = std::sin(time / mover.Seconds * 2 * std::numbers::pi_v<float>);
        return mover.Start + Vec2{std::round(mover.Distance.X * swing), std::round(mover.Distance.Y * swing)};
    }
    // A node that has left on the right comes back on the left.
    const Node& node = *mover.Moved;
    const float screen = node.Parent()->Size().X;
    const float half = node.Size().X / 2;
    const float left = -half - node.GetPlace().AnchorMin.X * screen;
    const float offset = std::fmod(mover.Start.X - left + std::round(mover.Speed * time), screen + 2 * half);
    return {left + offset, mover.Start.Y};
}
