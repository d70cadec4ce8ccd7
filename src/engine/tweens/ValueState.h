#pragma once

#include "base/events/Callback.h"
#include "base/geometry/Color.h"
#include "engine/tweens/TweenState.h"

#include <cmath>
#include <concepts>
#include <functional>
#include <optional>
#include <utility>

// A value between two others. Whole numbers stay whole.
template <class T>
T Mix(const T& from, const T& to, float part)
{
    if constexpr (std::integral<T>)
        return from + T(std::nearbyint((double(to) - double(from)) * double(part)));
    else
        return Lerp(from, to, part);
}

inline Color operator+(Color a, Color b)
{
    return {a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A};
}

// Moves a value from where it is at the beginning to its target.
template <class T>
class ValueState : public TweenState
{
public:
    ValueState(T to, double seconds) : TweenState(seconds), _to(std::move(to)) {}

protected:
    virtual T Read() = 0;
    virtual void Write(const T& value) = 0;
    virtual T EndFor(const T&) const { return _to; }

    void CaptureStart() override
    {
        _shown.reset();
        _start = Read();
        _end = EndFor(_start);
    }

    void Show(double time) override
    {
        float progress = ApplyEase(Options.Curve, ProgressAt(time));
        if (Options.Kind == Loop::Incremental)
            progress += float(RoundAt(time).Index);
        const T value = progress == 1 ? _end : Mix(_start, _end, progress);
        if constexpr (std::integral<T>)
            if (value == std::exchange(_shown, value))
                return;
        Write(value);
    }

    T _to;

private:
    T _start{};
    T _end{};
    std::optional<T> _shown;
};

// Moves a value of any object. It is read and written through functions of its owner.
template <class T>
class OwnedValueState : public ValueState<T>
{
public:
    OwnedValueState(
        const Object& owner, const Object* node, std::function<T()> read, T to, double seconds, Callback<T> write)
        : ValueState<T>(std::move(to), seconds),
          _owner(owner),
          _node(node),
          _read(std::move(read)),
          _write(std::move(write))
    {
    }

    const Object* Target() const override { return _owner.Get(); }
    const Object* MovedNode() const override { return _node.Get(); }
    void Drop() override
    {
        ValueState<T>::Drop();
        _read = nullptr;
        _write = nullptr;
    }

protected:
    bool IsTargetGone() const override { return !_owner; }
    T Read() override { return _read(); }
    void Write(const T& value) override
    {
        Guarded("tween", [&] { _write(value); });
    }

private:
    Ref<const Object> _owner;
    Ref<const Object> _node; // the owner's, if it has one
    std::function<T()> _read;
    Callback<T> _write;
};
