#include "kit/effects/Sparks.h"

#include "kit/look/Colors.h"

namespace
{
constexpr float MedalRadius = 150;

template <class T>
T& AddSparks(Node& parent, int count, FloatRange speed, FloatRange size, float rate = 0, float startDistance = 0)
{
    const ParticleStyle style{
        .Picture = "glyphs/spark",
        .Rate = rate,
        .Burst = count,
        .StartDistance = startDistance,
        .Life = {0.6f, 0.8f},
        .Speed = speed,
        .Gravity = -240,
        .Size = size,
        .EndScale = 0.3f,
        .Spin = {-90, 90},
        .FadeIn = 0.15f,
        .FadeOut = 0.5f};
    Node& node = parent.AddNode("Sparks", Place::Center({}));
    node.Add<ParticleView>(style).SetColor(Colors::Sun);
    return node.Add<T>();
}
}

ChangeLevelEffect& ChangeLevelEffect::Build(Node& parent)
{
    return AddSparks<ChangeLevelEffect>(parent, 16, {160, 400}, {40, 80}, 0, MedalRadius);
}

ChangePackEffect& ChangePackEffect::Build(Node& parent)
{
    return AddSparks<ChangePackEffect>(parent, 24, {200, 560}, {48, 96}, 0, MedalRadius);
}

CollectEnergyEffect& CollectEnergyEffect::Build(Node& parent)
{
    return AddSparks<CollectEnergyEffect>(parent, 12, {140, 300}, {28, 56});
}

CollectMonthItemEffect& CollectMonthItemEffect::Build(Node& parent)
{
    return AddSparks<CollectMonthItemEffect>(parent, 16, {200, 420}, {40, 80});
}

DailyMechanicCollectEffect& DailyMechanicCollectEffect::Build(Node& parent)
{
    return AddSparks<DailyMechanicCollectEffect>(parent, 12, {140, 300}, {28, 56});
}

EventButtonEffect& EventButtonEffect::Build(Node& parent)
{
    return AddSparks<EventButtonEffect>(parent, 12, {140, 300}, {28, 56});
}

CustomEventCollectEffect& CustomEventCollectEffect::Build(Node& parent)
{
    return AddSparks<CustomEventCollectEffect>(parent, 12, {140, 300}, {28, 56});
}

DailyMechanicButtonEffect& DailyMechanicButtonEffect::Build(Node& parent)
{
    return AddSparks<DailyMechanicButtonEffect>(parent, 0, {60, 140}, {24, 44}, 15);
}
