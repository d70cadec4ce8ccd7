#include "engine/tweens/Ease.h"

#include <cmath>
#include <numbers>

namespace
{
constexpr float Overshoot = 1.70158f; // a tenth beyond the end

float Power(float time, int exponent)
{
    float result = 1;
    for (int i = 0; i < exponent; ++i)
        result *= time;
    return result;
}

float InBack(float time, float overshoot)
{
    return time * time * ((overshoot + 1) * time - overshoot);
}

float InExpo(float time)
{
    return time <= 0 ? 0 : std::pow(2.f, 10 * (time - 1));
}

// The first half is the curve, the second half its mirror image.
template <class Curve>
float InOut(float time, Curve curve)
{
    return time < 0.5f ? curve(time * 2) / 2 : 1 - curve(2 - time * 2) / 2;
}
}

float ApplyEase(Ease ease, float time)
{
    constexpr float QuarterTurn = std::numbers::pi_v<float> / 2;
    const float rest = 1 - time;
    switch (ease)
    {
    case Ease::Linear:
    case Ease::Flash: // a single flash goes straight to its end
        return time;
    case Ease::InSine:
        return 1 - std::cos(time * QuarterTurn);
    case Ease::OutSine:
        return std::sin(time * QuarterTurn);
    case Ease::InOutSine:
        return (1 - std::cos(time * 2 * QuarterTurn)) / 2;
    case Ease::InQuad:
        return Power(time, 2);
    case Ease::OutQuad:
        return 1 - Power(rest, 2);
    case Ease::InOutQuad:
        return InOut(time, [](float part) { return Power(part, 2); });
    case Ease::InCubic:
        return Power(time, 3);
    case Ease::OutCubic:
        return 1 - Power(rest, 3);
    case Ease::InOutCubic:
        return InOut(time, [](float part) { return Power(part, 3); });
    case Ease::InQuart:
        return Power(time, 4);
    case Ease::OutQuart:
        return 1 - Power(rest, 4);
    case Ease::OutQuint:
        return 1 - Power(rest, 5);
    case Ease::InExpo:
        return InExpo(time);
    case Ease::OutExpo:
        return 1 - InExpo(rest);
    case Ease::InBack:
        return InBack(time, Overshoot);
    case Ease::OutBack:
        return 1 - InBack(rest, Overshoot);
    case Ease::InOutBack:
        return InOut(time, [](float part) { return InBack(part, Overshoot * 1.525f); });
    }
    return time;
}
