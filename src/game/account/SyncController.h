#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "base/objects/Ref.h"

class FirestoreSyncController;

// Every feature requests its cloud save here. Outside the main scene requests are ignored.
class SyncController : public Object, public ILateTickable
{
public:
    void Attach(FirestoreSyncController& controller);

    // Several requests in one frame lead to a single save at its end.
    void SetFirestoreNeedToSave();
    std::string UserId() const;
    // Raised when this game and the account's copy have been compared and what belongs to the account is known.
    Event<> OnGamesCompared;

    void LateTick() override;

private:
    FirestoreSyncController* Controller() const;

    Ref<Object> _firestoreSyncController;
};
