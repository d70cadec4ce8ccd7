#pragma once

#include "base/objects/Object.h"

// Any feature asks here for a copy of the progress in the cloud. Nobody makes one yet.
class SyncController : public Object
{
public:
    void SetFirestoreNeedToSave() {}
};
