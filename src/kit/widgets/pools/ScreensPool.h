#pragma once

#include "engine/pools/ObjectsPool.h"

// A panel that covers the whole screen, such as the one behind a finished level.
class PoolableScreen : public PoolableObject
{
};

class ScreensPool : public BaseObjectsPool<PoolableScreen>
{
};
