#pragma once

#include <algorithm>
#include <cmath>

// Places and sizes on the screen: canvas units, x to the right and y up.
struct Vec2
{
    float X = 0;
    float Y = 0;

    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.X + b.X, a.Y + b.Y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.X - b.X, a.Y - b.Y}; }
    friend Vec2 operator*(Vec2 a, Vec2 b) { return {a.X * b.X, a.Y * b.Y}; }
    friend Vec2 operator*(Vec2 a, float factor) { return {a.X * factor, a.Y * factor}; }
    Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    Vec2& operator-=(Vec2 other) { return *this = *this - other; }
    bool operator==(const Vec2&) const = default;

    float Length() const { return std::hypot(X, Y); }
};

inline float Lerp(float from, float to, float time)
{
    return from + (to - from) * time;
}

inline Vec2 Lerp(Vec2 from, Vec2 to, float time)
{
    return {Lerp(from.X, to.X, time), Lerp(from.Y, to.Y, time)};
}

// X and Y are the lower left corner.
struct Rect
{
    float X = 0;
    float Y = 0;
    float Width = 0;
    float Height = 0;

    float Right() const { return X + Width; }
    float Top() const { return Y + Height; }
    Vec2 Size() const { return {Width, Height}; }
    Vec2 Center() const { return {X + Width / 2, Y + Height / 2}; }
    bool Contains(Vec2 point) const { return point.X >= X && point.X < Right() && point.Y >= Y && point.Y < Top(); }
    bool operator==(const Rect&) const = default;

    // The area that both share; empty when they do not overlap.
    Rect Intersect(const Rect& other) const
    {
        const float x = std::max(X, other.X);
        const float y = std::max(Y, other.Y);
        return {
            x, y, std::max(0.f, std::min(Right(), other.Right()) - x), std::max(0.f, std::min(Top(), other.Top()) - y)};
    }
};

// Distances from the four edges.
struct Insets
{
    float Left = 0;
    float Top = 0;
    float Right = 0;
    float Bottom = 0;
    bool operator==(const Insets&) const = default;
};

// Moves, turns and scales points: the place of one node within another.
struct Transform
{
    float XX = 1, XY = 0;
    float YX = 0, YY = 1;
    Vec2 Origin;

    // Degrees, counter-clockwise.
    static Transform Of(Vec2 position, float degrees, Vec2 scale)
    {
        if (degrees == 0)
            return {scale.X, 0, 0, scale.Y, position};
        const float angle = degrees * 3.14159265358979f / 180;
        const float cosine = std::cos(angle);
        const float sine = std::sin(angle);
        return {cosine * scale.X, sine * scale.X, -sine * scale.Y, cosine * scale.Y, position};
    }

    Vec2 operator*(Vec2 point) const
    {
        return {XX * point.X + YX * point.Y + Origin.X, XY * point.X + YY * point.Y + Origin.Y};
    }

    // First the inner transform, then this one.
    Transform operator*(const Transform& inner) const
    {
        return {
            XX * inner.XX + YX * inner.XY, XY * inner.XX + YY * inner.XY, XX * inner.YX + YX * inner.YY,
            XY * inner.YX + YY * inner.YY, *this * inner.Origin};
    }

    // A transform that scales to zero cannot be inverted; the result then maps every point to the origin.
    Transform Inverse() const
    {
        const float area = XX * YY - XY * YX;
        if (area == 0)
            return {0, 0, 0, 0, {}};
        Transform inverse{YY / area, -XY / area, -YX / area, XX / area, {}};
        inverse.Origin = inverse * Vec2{-Origin.X, -Origin.Y};
        return inverse;
    }

    bool operator==(const Transform&) const = default;
};
