#include "game/daily/level/DailyLevelUnlocker.h"

#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/level/RuvuvovodTutorialDialogController.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "kit/dialogs/DialogsManager.h"

void DailyLevelUnlocker::AddTo(Node& panel)
{
    Node& node = panel.AddNode("DailyLevelUnlocker");
    auto& unlocker = node.Add<DailyLevelUnlocker>();
    node.Add<ElementUnLocker>(UnLockElementType::Ruvuvovod, unlocker, UnLockerUpdateEvent::OnLevelEnd)
        .SetTutorial(ShowTutorialEventType::OnEndLevel);
}

bool DailyLevelUnlocker::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (!_settings->IsDailyLevelTutorialShown)
        ShowTutorial(
            RuvuvovodOpenPlace::VictoryScreen,
            {_levels.Get(), &GameLevelController::StartDailyLevelGameFromFinalScreen});
    onTutorialConfirm(false);
    return true;
}

void DailyLevelUnlocker::ShowTutorial(RuvuvovodOpenPlace place, Callback<> onPlayPressed)
{
    _settings->IsDailyLevelTutorialShown = true;
    auto& dialog = _dialogs->ShowDialogWithStayBanner<RuvuvovodTutorialDialogController>();
    dialog.SetupDialog(false, false, place);
    dialog.OnPlayPressed.Add(std::move(onPlayPressed));
}
