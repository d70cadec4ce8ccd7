#pragma once

#include "engine/pools/ObjectsPool.h"

class PoolableDialog : public PoolableObject
{
};

class DialogsPool : public BaseObjectsPool<PoolableDialog>
{
};
