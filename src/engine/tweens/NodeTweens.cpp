#include "engine/tweens/Motions.h"
#include "engine/tweens/NodeState.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{
constexpr NodeProperty<Vec2> Position{
    [](const Node& node) { return node.Position(); }, [](Node& node, const Vec2& value) { node.SetPosition(value); }};
constexpr NodeProperty<float> X{
    [](const Node& node) { return node.Position().X; },
    [](Node& node, const float& value) { node.SetPosition({value, node.Position().Y}); }};
constexpr NodeProperty<float> Y{
    [](const Node& node) { return node.Position().Y; },
    [](Node& node, const float& value) { node.SetPosition({node.Position().X, value}); }};
constexpr NodeProperty<Vec2> WorldPosition{
    [](const Node& node) { return node.WorldPosition(); },
    [](Node& node, const Vec2& value) { node.SetWorldPosition(value); }};
constexpr NodeProperty<Vec2> Scaling{
    [](const Node& node) { return node.Scale(); }, [](Node& node, const Vec2& value) { node.SetScale(value); }};
constexpr NodeProperty<float> ScalingX{
    [](const Node& node) { return node.Scale().X; },
    [](Node& node, const float& value) { node.SetScale(Vec2{value, node.Scale().Y}); }};
constexpr NodeProperty<float> Angle{
    [](const Node& node) { return node.Rotation(); }, [](Node& node, const float& value) { node.SetRotation(value); }};
constexpr NodeProperty<float> Opacity{
    [](const Node& node) { return node.Opacity(); },
    [](Node& node, const float& value) { node.SetOpacity(std::clamp(value, 0.f, 1.f)); }};

class RotationState : public NodeState<float>
{
public:
    RotationState(const TweenTarget& target, float degrees, double seconds, RotateMode mode)
        : NodeState(target, Angle, degrees, seconds),
          _mode(mode)
    {
    }

protected:
    float EndFor(const float& start) const override
    {
        if (_mode == RotateMode::AddWorld || _mode == RotateMode::AddLocal)
            return start + _to;
        return _mode == RotateMode::Shortest ? start + std::remainder(_to - start, 360.f) : _to;
    }

private:
    RotateMode _mode;
};

template <class T>
std::shared_ptr<TweenState> To(const TweenTarget& target, const NodeProperty<T>& property, T to, float seconds)
{
    return std::make_shared<NodeState<T>>(target, property, to, seconds);
}

std::shared_ptr<TweenState> Along(
    const TweenTarget& target, const NodeProperty<Vec2>& property, MotionFunction motion, float seconds, Ease ease)
{
    auto state = std::make_shared<MotionState>(target, property, std::move(motion), seconds);
    state->Options.Curve = ease;
    return state;
}

std::shared_ptr<TweenState> Punch(
    const TweenTarget& target, const NodeProperty<Vec2>& property, Vec2 by, float seconds, int vibrato,
    float elasticity)
{
    return Along(
        target, property, Motions::Punch(by, int(float(vibrato) * seconds), elasticity), seconds, Ease::Linear);
}
}

Tween Tween::Start(std::shared_ptr<TweenState> state)
{
    Tweens::Running().Add(state);
    return Tween(std::move(state));
}

Tween Tween::Move(const TweenTarget& target, Vec2 position, float seconds)
{
    return Start(To(target, Position, position, seconds));
}

Tween Tween::MoveX(const TweenTarget& target, float x, float seconds)
{
    return Start(To(target, X, x, seconds));
}

Tween Tween::MoveY(const TweenTarget& target, float y, float seconds)
{
    return Start(To(target, Y, y, seconds));
}

Tween Tween::LocalPath(const TweenTarget& target, std::vector<Vec2> points, float seconds, PathKind kind)
{
    return Start(Along(target, Position, Motions::Path(std::move(points), kind), seconds, Ease::OutQuad));
}

Tween Tween::Scale(const TweenTarget& target, Vec2 scale, float seconds)
{
    return Start(To(target, Scaling, scale, seconds));
}

Tween Tween::Scale(const TweenTarget& target, float scale, float seconds)
{
    return Scale(target, Vec2{scale, scale}, seconds);
}

Tween Tween::ScaleX(const TweenTarget& target, float scale, float seconds)
{
    return Start(To(target, ScalingX, scale, seconds));
}

Tween Tween::Rotate(const TweenTarget& target, float degrees, float seconds, RotateMode mode)
{
    return Start(std::make_shared<RotationState>(target, degrees, seconds, mode));
}

Tween Tween::Fade(const TweenTarget& target, float opacity, float seconds)
{
    return Start(To(target, Opacity, opacity, seconds));
}

Tween Tween::MoveWorld(const TweenTarget& target, Vec2 position, float seconds)
{
    return Start(To(target, WorldPosition, position, seconds));
}

Tween Tween::Jump(const TweenTarget& target, Vec2 worldPosition, float height, int arcs, float seconds)
{
    MotionFunction motion = Motions::Jump(worldPosition, height * WorldUnit, arcs);
    return Start(Along(target, WorldPosition, std::move(motion), seconds, Ease::OutQuad));
}

Tween Tween::Path(const TweenTarget& target, std::vector<Vec2> worldPoints, float seconds, PathKind kind)
{
    return Start(Along(target, WorldPosition, Motions::Path(std::move(worldPoints), kind), seconds, Ease::OutQuad));
}

Tween Tween::PunchPosition(const TweenTarget& target, Vec2 by, float seconds, int vibrato, float elasticity)
{
    return Start(Punch(target, Position, by, seconds, vibrato, elasticity));
}

Tween Tween::PunchScale(const TweenTarget& target, Vec2 by, float seconds, int vibrato, float elasticity)
{
    return Start(Punch(target, Scaling, by, seconds, vibrato, elasticity));
}

Tween Tween::ShakePosition(const TweenTarget& target, Vec2 strength, float seconds, const ShakeOptions& options)
{
    Tweens& tweens = Tweens::Running();
    MotionFunction motion = Motions::Shake(strength, int(float(options.Vibrato) * seconds), options, tweens.NextSeed());
    return Start(Along(target, Position, std::move(motion), seconds, Ease::Linear));
}
