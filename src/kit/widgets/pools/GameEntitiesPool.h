#pragma once

#include "engine/pools/ObjectsPool.h"

// A piece of the board: a row, a slot, a letter.
class PoolableGameEntity : public PoolableObject
{
};

class GameEntitiesPool : public BaseObjectsPool<PoolableGameEntity>
{
};
