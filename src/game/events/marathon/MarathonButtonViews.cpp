#include "game/events/marathon/MarathonButtonViews.h"

#include "engine/drawing/text/Label.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/marathon/MarathonEventDialogController.h"
#include "game/events/marathon/MarathonGameScreenButtonAnimator.h"
#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"

void MarathonMainScreenButtonView::Construct()
{
    _eventController->OnRewardChanged.Add(this, &MarathonMainScreenButtonView::UpdateView);
}

void MarathonMainScreenButtonView::ShowEventDialog()
{
    _eventController->OpenEventDialog({this, &MarathonMainScreenButtonView::OnJoined});
}

bool MarathonMainScreenButtonView::CanBeShown() const
{
    // Players are not invited to a marathon that is over.
    const bool canJoin = Placement() == DialogPlacementType::MainScreen && !_eventController->IsExpired();
    return canJoin || _eventController->IsInitialized();
}

bool MarathonMainScreenButtonView::HasFinalScreenAction() const
{
    const bool isOver = _eventController->IsExpired() || _eventController->IsReadyToFinalize();
    return GetNode().IsActiveInTree() && isOver && !_eventController->IsFinalDialogShown();
}

Task<> MarathonMainScreenButtonView::DoFinalScreenAction()
{
    // The time may have run out on this very screen. The marathon must end before its result is shown, because points
    // that come later would bring no reward.
    if (_eventController->IsExpired())
        _eventController->Expire();
    _eventController->OnFinalDialogShown();
    Analytics().TrackEventKnowledgeFinalScreenOpen();
    return Dialogs().UntilGone(Dialogs().ShowDialog<MarathonEventDialogController>());
}

void MarathonMainScreenButtonView::UpdateView()
{
    SetBadge(_eventController->RewardCount());
}

void MarathonMainScreenButtonView::OnJoined()
{
    _settings->IsAcceptedInStartScreen = true;
    _router->SwitchView(RouterElementType::GameLevel, {_game.Get(), &GameLevelController::StartMainGame});
}

void MarathonGameScreenButtonView::Construct()
{
    _eventController->OnCurrentScoreChanged.Add(this, &MarathonGameScreenButtonView::OnCurrentScoreChanged);
    _eventController->OnRewardChanged.Add(this, &MarathonGameScreenButtonView::UpdatePlace);
}

void MarathonGameScreenButtonView::ShowScoreOnChip()
{
    _animator = StatusText().GetNode().Add<MarathonGameScreenButtonAnimator>();
}

void MarathonGameScreenButtonView::OnEnable()
{
    _animator->Setup(_eventController->CurrentScore());
    UpdatePlace();
}

void MarathonGameScreenButtonView::TryEnable()
{
    if (!_eventController->IsFinalized())
        ShowUnlocked();
    GetNode().SetActive(!_eventController->IsFinalized());
}

void MarathonGameScreenButtonView::ShowEventDialog()
{
    _eventController->OpenEventDialog();
}

bool MarathonGameScreenButtonView::CanBeShown() const
{
    return _eventController->IsInitialized();
}

void MarathonGameScreenButtonView::UpdatePlace()
{
    if (IsEnabled() && _eventController->HasReward() && !Badge().IsActive())
        _soundManager->PlaySound(AudioName::MarathonRewardNotification);
    SetBadge(_eventController->RewardCount());
}

void MarathonGameScreenButtonView::OnCurrentScoreChanged(int delta, int current)
{
    if (IsEnabled())
        _animator->AnimateCounter(current, delta);
}
