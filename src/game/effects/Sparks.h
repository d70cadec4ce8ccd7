#pragma once

#include "game/widgets/pools/EffectsPool.h"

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
