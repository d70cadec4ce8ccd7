#pragma once

#include "kit/widgets/pools/EffectsPool.h"

// Short bursts of light, which return to their pool when they are over:
//
//     effects.GetFromPool<ChangePackEffect>(icon.WorldPosition(), icon);

// Shown when the player has completed a level.
class ChangeLevelEffect : public PoolableParticlesEffect
{
public:
    static ChangeLevelEffect& Build(Node& parent);
};

// Shown when a new pack begins.
class ChangePackEffect : public PoolableParticlesEffect
{
public:
    static ChangePackEffect& Build(Node& parent);
};

// Shown when an extra word has reached the bottle, and when a reward's bubble bursts in the dive.
class CollectEnergyEffect : public PoolableParticlesEffect
{
public:
    static CollectEnergyEffect& Build(Node& parent);
};

// For a find that has reached its collection. Nothing shows it yet.
class CollectMonthItemEffect : public PoolableParticlesEffect
{
public:
    static CollectMonthItemEffect& Build(Node& parent);
};

// Shown when the player collects a calendar reward that starts a Star Day.
class DailyMechanicCollectEffect : public PoolableParticlesEffect
{
public:
    static DailyMechanicCollectEffect& Build(Node& parent);
};

// Shown when something has reached the button of its event.
class EventButtonEffect : public PoolableParticlesEffect
{
public:
    static EventButtonEffect& Build(Node& parent);
};

// Shown when a covered keepsake opens. Its season sets the picture of the particles.
class CustomEventCollectEffect : public PoolableParticlesEffect
{
public:
    static CustomEventCollectEffect& Build(Node& parent);
};

// Glitters around a button until it is returned to the pool.
class DailyMechanicButtonEffect : public PoolableParticlesEffect
{
public:
    DailyMechanicButtonEffect() : PoolableParticlesEffect(true) {}
    static DailyMechanicButtonEffect& Build(Node& parent);
};
