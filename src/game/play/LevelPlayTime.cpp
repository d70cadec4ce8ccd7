#include "game/play/LevelPlayTime.h"

#include "game/levels/LevelInfo.h"
#include "game/play/GameLevelController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"

void LevelPlayTime::OnUpdate(float seconds)
{
    LevelInfo* level = _levelController->Level();
    if (!level)
        return;
    const bool hasActiveDialog = _dialogs->IsExistDialogs();
    if (!hasActiveDialog && !_tutorials->HasAnyActiveTutorial())
        level->ExtraData().PlayTime += seconds;
    if (std::exchange(_hasActiveDialog, hasActiveDialog) != hasActiveDialog)
        _levelController->SetWordTrackingPaused(hasActiveDialog);
}
