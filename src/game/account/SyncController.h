#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "base/objects/Ref.h"

class FirestoreSyncController;

// Any feature asks here for a copy of the progress in the cloud. Outside the main scene nobody makes one.
class SyncController : public Object, public ILateTickable
{
public:
    void Attach(FirestoreSyncController& controller);

    // However many ask in one frame, there is one save at its end.
    void SetFirestoreNeedToSave();
    std::string UserId() const;
    // What belongs to the account is known now, whichever game goes on.
    Event<> OnGamesCompared;

    void LateTick() override;

private:
    FirestoreSyncController* Controller() const;

    Ref<Object> _firestoreSyncController;
};
