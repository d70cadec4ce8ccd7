#include "game/play/wheel/zones/CombineCharacterMath.h"

namespace
{
constexpr float ToRadians = 0.017453292f;
constexpr float FullTurn = 6.2831855f;

float SquaredLength(Vec2 offset)
{
    return offset.X * offset.X + offset.Y * offset.Y;
}
}

namespace CombineCharacterMath
{
float GetAngleStep(int count)
{
    return count < 1 ? 0 : 360 / float(count);
}

float GetDeadZonePadding(float deadZoneAngle, int count)
{
    return deadZoneAngle / float(2 * count);
}

Vec2 GetCircularPosition(int index, int count, float radius)
{
    const float angle = float(index) * GetAngleStep(count) * ToRadians;
    return {radius * std::sin(angle), radius * std::cos(angle)};
}

bool IsPointInsideRing(Vec2 point, const CombineCharacterData& data)
{
    const float distance = SquaredLength(point);
    return data.MinRadius * data.MinRadius < distance && distance < data.MaxRadius * data.MaxRadius;
}

bool IsPointInsideSector(Vec2 point, const CombineCharacterData& data, int index, int count)
{
    const float step = GetAngleStep(count) * ToRadians;
    const float gap = GetDeadZonePadding(data.DeadZoneAngle, count) * ToRadians;
    // Clockwise, from where the sector of the first letter begins.
    float angle = std::atan2(point.X, point.Y) + step / 2;
    if (angle < 0)
        angle += FullTurn;
    return float(index) * step + gap < angle && angle < float(index + 1) * step - gap;
}

bool IsPointInsideLetter(Vec2 point, Vec2 letter, float radius)
{
    return SquaredLength(point - letter) < radius * radius;
}

bool IsPointInsideZone(Vec2 point, Vec2 letter, const CombineCharacterData& data, int index, int count)
{
    return IsPointInsideLetter(point, letter, data.BaseInputRadius) ||
           (IsPointInsideRing(point, data) && IsPointInsideSector(point, data, index, count));
}
}
