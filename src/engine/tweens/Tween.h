#pragma once

#include "engine/tweens/TweenHandle.h"
#include "engine/tweens/TweenTarget.h"
#include "engine/tweens/ValueState.h"

#include <concepts>
#include <functional>
#include <type_traits>
#include <vector>

class Graphic;
class Image;

enum class RotateMode
{
    Shortest,  // to the angle, at most half a turn
    Beyond360, // to exactly this angle: -360 is one full turn clockwise
    AddWorld,  // by the angle
    AddLocal,
};

enum class PathKind
{
    Straight,
    Smooth,
};

// A movement that plays by itself, starting in the next tween phase. Before that, nothing moves and nothing is called.
//
//     Tween::Move(node, {0, 40}, 0.3f).SetEase(Ease::OutBack).OnComplete(this, &T::OnArrive);
//
// It starts from the value that its target has when the movement begins. It continues while the node is inactive, and
// ends, with OnKill, when its target is gone. The target is a node or one of its components; Tweens::Kill(target) finds
// its tweens. A default Tween is empty, which is harmless everywhere. Use the type Tween to keep any running tween,
// even a sequence.
class Tween : public TweenHandle<Tween>
{
public:
    Tween() = default;
    explicit Tween(std::shared_ptr<TweenState> state) : TweenHandle(std::move(state)) {}
    template <class Other>
    Tween(const TweenHandle<Other>& other) : TweenHandle(other.State())
    {
    }

    // --- within the parent ---
    static Tween Move(const TweenTarget& target, Vec2 position, float seconds);
    static Tween MoveX(const TweenTarget& target, float x, float seconds);
    static Tween MoveY(const TweenTarget& target, float y, float seconds);
    // Moves through these points within the parent, even while the parent itself moves.
    static Tween LocalPath(
        const TweenTarget& target, std::vector<Vec2> points, float seconds, PathKind kind = PathKind::Straight);
    static Tween Scale(const TweenTarget& target, Vec2 scale, float seconds);
    static Tween Scale(const TweenTarget& target, float scale, float seconds);
    static Tween ScaleX(const TweenTarget& target, float scale, float seconds);
    // Degrees, counter-clockwise.
    static Tween Rotate(
        const TweenTarget& target, float degrees, float seconds, RotateMode mode = RotateMode::Shortest);
    // The opacity of the node and everything below.
    static Tween Fade(const TweenTarget& target, float opacity, float seconds);

    // --- looks of a single graphic, without the nodes below it ---
    static Tween Color(const Ref<Graphic>& graphic, ::Color color, float seconds);
    static Tween Alpha(const Ref<Graphic>& graphic, float alpha, float seconds);
    static Tween Fill(const Ref<Image>& image, float fill, float seconds);

    // --- anywhere on the screen ---
    static Tween MoveWorld(const TweenTarget& target, Vec2 position, float seconds);
    // Flies in arcs. The height is in world units of a hundred canvas units; 0 means a straight line.
    static Tween Jump(const TweenTarget& target, Vec2 worldPosition, float height, int arcs, float seconds);
    // Moves through these points. The speed is constant, except for the ease.
    static Tween Path(
        const TweenTarget& target, std::vector<Vec2> worldPoints, float seconds, PathKind kind = PathKind::Straight);

    // --- out and back to the start ---
    //
    // Vibrato is the number of swings per second. Elasticity is how far it swings to the other side, 0 to 1.
    static Tween PunchPosition(
        const TweenTarget& target, Vec2 by, float seconds, int vibrato = 10, float elasticity = 1);
    static Tween PunchScale(const TweenTarget& target, Vec2 by, float seconds, int vibrato = 10, float elasticity = 1);
    static Tween PunchScale(const TweenTarget& target, float by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        return PunchScale(target, Vec2{by, by}, seconds, vibrato, elasticity);
    }

    struct ShakeOptions
    {
        int Vibrato = 10;      // moves a second
        float Randomness = 90; // how far the direction may change with each move, in degrees
        bool IsSnapping = false;
        bool FadesOut = true;
    };
    static Tween ShakePosition(const TweenTarget& target, Vec2 strength, float seconds, const ShakeOptions& options);
    static Tween ShakePosition(const TweenTarget& target, Vec2 strength, float seconds)
    {
        return ShakePosition(target, strength, seconds, ShakeOptions());
    }

    // Changes any other value of an object. It starts from a value, or from what a getter returns. The parameter of the
    // receiving method or function sets the type: float, int (passed on only when it changes), Vec2 or Color.
    //
    //     Tween::Value(this, 0, 250, 0.5f, &Counter::ShowCoins);
    //     Tween::Value(_list, &ScrollList::Offset, 0, 0.3f, &ScrollList::SetOffset);
    template <class Owner, class From, class To, class Write>
    static Tween Value(const Ref<Owner>& owner, From from, To to, float seconds, Write write);
    template <class Owner, class From, class To, class Write>
    static Tween Value(Owner* owner, From from, To to, float seconds, Write write)
    {
        return Value(Ref<Owner>(owner), from, to, seconds, write);
    }

private:
    // The type that a method or a function of the owner takes.
    template <class Function>
    struct Taken : Taken<decltype(&Function::operator())>
    {
    };
    template <class Class, class Result, class T>
    struct Taken<Result (Class::*)(T)> : std::type_identity<std::remove_cvref_t<T>>
    {
    };
    template <class Class, class Result, class Owner, class T>
    struct Taken<Result (Class::*)(Owner&, T)> : std::type_identity<std::remove_cvref_t<T>>
    {
    };
    template <class Class, class Result, class Owner, class T>
    struct Taken<Result (Class::*)(Owner&, T) const> : std::type_identity<std::remove_cvref_t<T>>
    {
    };

    static Tween Start(std::shared_ptr<TweenState> state);
};

template <class Owner, class From, class To, class Write>
Tween Tween::Value(const Ref<Owner>& owner, From from, To to, float seconds, Write write)
{
    using T = typename Taken<Write>::type;
    std::function<T()> read;
    if constexpr (std::is_invocable_v<From&, Owner&>)
        read = [owner, from]() mutable { return T(std::invoke(from, *owner)); };
    else
        read = [value = T(from)] { return value; };
    const Node* node = nullptr;
    if constexpr (std::is_base_of_v<Component, Owner>)
        node = &owner->GetNode();
    return Start(std::make_shared<OwnedValueState<T>>(
        *owner, node, std::move(read), T(to), seconds, Callback<T>(&*owner, std::move(write))));
}
