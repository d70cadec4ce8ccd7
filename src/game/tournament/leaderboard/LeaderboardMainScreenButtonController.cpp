#include "game/tournament/leaderboard/LeaderboardMainScreenButtonController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/screens/MenuColumns.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/leaderboard/LeaderboardPlayerSettings.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/InternetConnectionInfoService.h"

void LeaderboardMainScreenButtonController::AddTo(MenuColumns& columns)
{
    const MenuButton button = columns.AddMenuButton(MenuPlace::Leaderboard, "icons/crown", "MainMenu.Leaderboard");
    Node& node = button.RoundButton.GetNode();
    node.SetName("LeaderboardButton");
    auto& controller = node.Add<LeaderboardMainScreenButtonController>();
    controller._notification = AddBadge(node, "!").GetNode().Parent();
    button.RoundButton.OnClick.Add(&controller, &LeaderboardMainScreenButtonController::OnClick);
    node.Add<ElementUnLocker>(UnLockElementType::Leaderboard, controller, UnLockerUpdateEvent::OnNavBarEnabled);
    node.SetActive(false);
}

void LeaderboardMainScreenButtonController::Construct()
{
    _softLaunchController->MechanicStatusChangedEvent.Add(
        this, [](LeaderboardMainScreenButtonController& self) { self.SetUnlocked(self._isUnlocked); });
}

void LeaderboardMainScreenButtonController::SetUnlocked(bool isUnlocked)
{
    _isUnlocked = isUnlocked;
    GetNode().SetActive(isUnlocked && _softLaunchController->IsUnlocked(SoftLaunchMechanicType::Leaderboard));
}

void LeaderboardMainScreenButtonController::OnUpdate(float)
{
    _notification->SetActive(!_settings->IsLeaderboardDialogShown);
}

void LeaderboardMainScreenButtonController::OnClick()
{
    _analytics->TrackLeaderboardStartScreenClickEvent(_player->TotalLevelId);
    if (_internetConnectionInfoService->IsConnected())
        return _navBar->ToFrame(NavBarMenuElementType::Leaderboard);
    const auto report = [](LeaderboardMainScreenButtonController& self)
    { self._analytics->TrackLeaderboardNoConnectDialogOpenEvent(); };
    _dialogsManager->ShowDialog<CheckInternetConnectionDialogController>({this, report})
        .SetText("Leaderboard.NoConnect.Dialog.Title", "Leaderboard.NoConnect.Dialog.Description");
}
