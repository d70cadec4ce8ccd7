#include "game/tournament/badges/TournamentRatingControllers.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/badges/TournamentRatingView.h"
#include "game/tournament/page/TournamentDialogs.h"
#include "game/tournament/TournamentController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"

void TournamentRatingController::Construct()
{
    _controller->OnStateChangedEvent.Add(this, &TournamentRatingController::UpdateState);
    _controller->OnRoomInitializedEvent.Add(this, &TournamentRatingController::UpdateState);
    _controller->OnRoomChangedEvent.Add(this, &TournamentRatingController::UpdateState);
}

TournamentRatingView& TournamentRatingController::View() const
{
    return *Find<TournamentRatingView>();
}

void TournamentRatingController::OnCreate()
{
    Find<Button>()->OnClick.Add(this, &TournamentRatingController::OnButtonClick);
}

void TournamentRatingController::OnEnable()
{
    _lastSeen = _saved->LastSeen();
    UpdateState();
}

void TournamentRatingController::OnDisable()
{
    if (const SeenPlace shown = std::exchange(_lastShown, {}); shown.Place > 0)
        _saved->SetLastSeen(shown);
}

void TournamentRatingController::Unlock()
{
    _unLockLevelId.reset();
    _controller->UpdateState();
    UpdateState();
}

void TournamentRatingController::ShowLocked(int unLockLevelId)
{
    _unLockLevelId = unLockLevelId;
    View().ShowLocked(unLockLevelId);
}

void TournamentRatingController::UpdateState()
{
    if (IsEnabled() && !_unLockLevelId && _controller->State() != TournamentStateType::Unknown)
        Show(_controller->State());
}

void TournamentRatingController::Show(TournamentStateType state)
{
    const bool hasRoom = _controller->IsRoomConnected();
    _lastShown = hasRoom ? _controller->Place() : SeenPlace();
    // Between two weeks it is already the league of the next one, which the prize has announced.
    const int league = hasRoom && state != TournamentStateType::ComingSoon
                           ? _controller->League()
                           : std::clamp(_saved->LeagueLast.Get(), 0, TournamentConsts::LeagueCount - 1);
    View().UpdateState(
        state, _lastShown.Place, _lastSeen.PlaceIn(_lastShown.Room), league, _controller->TimerController());
    if (_controller->IsConnecting())
        View().SetInfo("Firestore.SyncDialog.Loading");
}

void TournamentMainMenuRatingController::Show(TournamentStateType state)
{
    if (_controller->CanUpdateState() || state == TournamentStateType::NoInternet ||
        state == TournamentStateType::ComingSoon)
        Super::Show(state);
    else
        View().UpdateState(TournamentStateType::Unknown, 0, 0, 0, nullptr);
}

void TournamentMainMenuRatingController::OnButtonClick()
{
    _navBarController->ToFrame(NavBarMenuElementType::Tournament);
    if (_controller->State() == TournamentStateType::NoInternet)
        _analytics->TrackTournamentOfflineUseEvent("main_screen_click");
}

void TournamentFinalScreenRatingController::OnButtonClick()
{
    try
    {
        OpenOrExplain();
    }
    catch (const std::exception& error)
    {
        const TournamentConnection& connection = _controller->Connection();
        const auto& user = connection.UserProvider;
        const auto& room = connection.RoomProvider;
        Dbg::LogException(KV_DebugDataHelperException(
            {{"_isLocked", _unLockLevelId.has_value()},
             {"_controller.State", EnumName(_controller->State())},
             {"IsWeekConnected", connection.IsWeekConnected},
             {"IsUserConnected", connection.IsUserConnected},
             {"IsRoomConnected", connection.IsRoomConnected},
             {"UserProvider", user ? (user->Snapshot ? "ok" : "snapshot null") : "null"},
             {"RoomProvider", room ? (room->RoomModel ? "ok" : "model null") : "null"},
             {"RewardProvider", connection.RewardProvider ? "ok" : "null"},
             {"Settings", connection.Settings ? "ok" : "null"}},
            error));
    }
}

void TournamentFinalScreenRatingController::OpenOrExplain()
{
    using enum TournamentStateType;
    const TournamentStateType state = _controller->State();
    if (_unLockLevelId)
        ShowToast(_texts->LocalizedString(
            "Tournament.Notification.Locked", *_unLockLevelId + 1,
            _texts->LocalizedString("Tournament.Mechanic.Name")));
    else if (state == Inactive || state == Active || state == Finished)
        _dialogsManager->ShowDialog<TournamentScreenDialogController>();
    else if (state == NoInternet)
    {
        ShowToast(_texts->LocalizedString("Dialog.NoInternetConnection.Message"));
        _analytics->TrackTournamentOfflineUseEvent("final_screen_click");
    }
    else if (_controller->IsConnecting())
        ShowToast(_texts->LocalizedString("Firestore.SyncDialog.Loading"));
    else if (state == ComingSoon)
    {
        const std::optional<TimeSpan> wait = _controller->TimeTillNextWeek();
        ShowToast(
            wait ? _texts->LocalizedString("Tournament.MainMenu.Notification.Soon", *wait)
                 : _texts->LocalizedString("Tournament.MainMenu.Info.Soon"));
    }
}

void TournamentFinalScreenRatingController::ShowToast(const std::string& text)
{
    _dialogsManager->ShowNotification(DialogNotificationScreen::FinalScreen).SetupDialog(text);
}
