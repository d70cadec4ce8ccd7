#include "game/account/SyncController.h"

#include "game/account/save/FirestoreSyncController.h"

void SyncController::Attach(FirestoreSyncController& controller)
{
    _firestoreSyncController = controller;
}

void SyncController::SetFirestoreNeedToSave()
{
    if (FirestoreSyncController* controller = Controller())
        controller->SetNeedToSave();
}

std::string SyncController::UserId() const
{
    return Controller() ? Controller()->UserId() : "";
}

void SyncController::LateTick()
{
    if (FirestoreSyncController* controller = Controller())
        controller->OnLateUpdate();
}

FirestoreSyncController* SyncController::Controller() const
{
    return static_cast<FirestoreSyncController*>(_firestoreSyncController.Get());
}
