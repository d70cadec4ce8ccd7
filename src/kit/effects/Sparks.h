#pragma once

#include "kit/widgets/pools/EffectsPool.h"

// Short bursts of light. The pool takes them back when they are over:
//
//     effects.GetFromPool<ChangePackEffect>(icon.WorldPosition(), icon);

// The player has completed a level.
class ChangeLevelEffect : public PoolableParticlesEffect
{
public:
    static ChangeLevelEffect& Build(Node& parent);
};

// A new pack begins.
class ChangePackEffect : public PoolableParticlesEffect
{
public:
    static ChangePackEffect& Build(Node& parent);
};

// An extra word has reached the bottle.
class CollectEnergyEffect : public PoolableParticlesEffect
{
public:
    static CollectEnergyEffect& Build(Node& parent);
};

// A find has reached its collection.
class CollectMonthItemEffect : public PoolableParticlesEffect
{
public:
    static CollectMonthItemEffect& Build(Node& parent);
};

// Something of the day's rule was collected.
class DailyMechanicCollectEffect : public PoolableParticlesEffect
{
public:
    static DailyMechanicCollectEffect& Build(Node& parent);
};

// Something has reached the button of its event.
class EventButtonEffect : public PoolableParticlesEffect
{
public:
    static EventButtonEffect& Build(Node& parent);
};

// A covered keepsake opens; its season says what flies.
class CustomEventCollectEffect : public PoolableParticlesEffect
{
public:
    static CustomEventCollectEffect& Build(Node& parent);
};

// Glitters around a button until it is given back.
class DailyMechanicButtonEffect : public PoolableParticlesEffect
{
public:
    DailyMechanicButtonEffect() : PoolableParticlesEffect(true) {}
    static DailyMechanicButtonEffect& Build(Node& parent);
};
