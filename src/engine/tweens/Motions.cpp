#include "engine/tweens/Motions.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>

namespace
{
constexpr float Pi = std::numbers::pi_v<float>;

// Swings softly from one offset to the next; each takes the same time.
Vec2 Between(const std::vector<Vec2>& offsets, float part)
{
    const float place = std::clamp(part, 0.f, 1.f) * float(offsets.size() - 1);
    const size_t index = std::min(size_t(place), offsets.size() - 2);
    const float rest = place - float(index);
    // The first move starts at full speed.
    const float soft = index == 0 ? std::sin(rest * Pi / 2) : (1 - std::cos(rest * Pi)) / 2;
    return Lerp(offsets[index], offsets[index + 1], soft);
}

// A smooth line through all points. At each point, its direction is that from the previous point to the next one.
std::vector<Vec2> Smooth(const std::vector<Vec2>& points)
{
    constexpr int Steps = 12;
    std::vector<Vec2> result{points.front()};
    for (size_t i = 0; i + 1 < points.size(); ++i)
    {
        const Vec2 from = points[i];
        const Vec2 to = points[i + 1];
        const Vec2 before = i > 0 ? points[i - 1] : from;
        const Vec2 after = i + 2 < points.size() ? points[i + 2] : to;
        for (int step = 1; step <= Steps; ++step)
        {
            const float t = float(step) / Steps;
            const Vec2 linear = (to - before) * t;
            const Vec2 square = (before * 2 - from * 5 + to * 4 - after) * (t * t);
            const Vec2 cube = (from * 3 - before - to * 3 + after) * (t * t * t);
            result.push_back(from + (linear + square + cube) * 0.5f);
        }
    }
    return result;
}

// A line of many points that is walked at a constant speed.
class Walk
{
public:
    explicit Walk(std::vector<Vec2> points) : _points(std::move(points))
    {
        for (size_t i = 1; i < _points.size(); ++i)
            _lengths.push_back(_lengths.back() + (_points[i] - _points[i - 1]).Length());
    }

    Vec2 At(float part) const
    {
        const float length = part * _lengths.back();
        const size_t end = size_t(std::upper_bound(_lengths.begin(), _lengths.end(), length) - _lengths.begin());
        if (end == 0 || end == _lengths.size())
            return end == 0 ? _points.front() : _points.back();
        const float before = _lengths[end - 1];
        return Lerp(_points[end - 1], _points[end], (length - before) / (_lengths[end] - before));
    }

private:
    std::vector<Vec2> _points;
    std::vector<float> _lengths{0};
};
}

MotionFunction Motions::Jump(Vec2 to, float height, int arcs)
{
    return [=](Vec2 start, float part)
    {
        const float arc = std::clamp(part, 0.f, 1.f) * float(std::max(1, arcs));
        const float place = arc - std::floor(arc);
        return Lerp(start, to, part) + Vec2{0, height * 4 * place * (1 - place)};
    };
}

MotionFunction Motions::Punch(Vec2 by, int swings, float elasticity)
{
    swings = std::max(1, swings);
    std::vector<Vec2> offsets{{}};
    for (int i = 0; i < swings; ++i)
    {
        const float rest = 1 - float(i) / float(swings);
        offsets.push_back(by * (i % 2 == 0 ? rest : -rest * elasticity));
    }
    offsets.push_back({});
    return [offsets = std::move(offsets)](Vec2 start, float part) { return start + Between(offsets, part); };
}

MotionFunction Motions::Shake(Vec2 strength, int moves, const Tween::ShakeOptions& options, uint32_t seed)
{
    moves = std::max(1, moves);
    std::minstd_rand random(seed);
    const auto draw = [&] { return float(random()) / float(std::minstd_rand::max()); };
    float angle = draw() * 2 * Pi;
    std::vector<Vec2> offsets{{}};
    for (int i = 0; i < moves; ++i)
    {
        const float rest = options.FadesOut ? 1 - float(i) / float(moves) : 1;
        offsets.push_back(Vec2{std::cos(angle), std::sin(angle)} * strength * rest);
        angle += Pi + (draw() * 2 - 1) * options.Randomness * Pi / 180;
    }
    offsets.push_back({});
    return [offsets = std::move(offsets), isSnapping = options.IsSnapping](Vec2 start, float part)
    {
        const Vec2 offset = Between(offsets, part);
        return start + (isSnapping ? Vec2{std::round(offset.X), std::round(offset.Y)} : offset);
    };
}

MotionFunction Motions::Path(std::vector<Vec2> points, PathKind kind)
{
    // The first place is known when the movement begins.
    return [points = std::move(points), kind, walk = Walk({{}}), isReady = false](Vec2 start, float part) mutable
    {
        if (!isReady)
        {
            points.insert(points.begin(), start);
            walk = Walk(kind == PathKind::Smooth ? Smooth(points) : points);
            isReady = true;
        }
        return walk.At(part);
    };
}
