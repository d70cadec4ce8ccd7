#pragma once

#include "base/objects/Object.h"

// Any feature asks here for a copy of the progress in the cloud.
class SyncController : public Object
{
public:
    void SetFirestoreNeedToSave() { ++_requests; }
    int CountRequests() const { return _requests; }

private:
    int _requests = 0;
};
