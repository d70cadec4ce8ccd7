#include "game/tournament/badges/RatingView.h"

#include "game/progress/PlayerProgressSettings.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tournament/badges/RatingDialogController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/Counter.h"

RatingView& RatingView::AddTo(Counter& counter, bool isOnNavBar)
{
    Node& node = counter.GetNode();
    node.SetName("Rating");
    auto& view = node.Add<RatingView>(isOnNavBar);
    node.Add<Button>().OnClick.Add(&view, &RatingView::OnClick);
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    view._infoBadge = AddBadge(node, "?").GetNode().Parent();
    view._infoBadge->SetPosition({32, 24});
    return view;
}

void RatingView::UpdateText(std::optional<int> count)
{
    Find<Counter>()->SetNumber(count.value_or(_progress->RatingScore));
}

void RatingView::OnUpdate(float)
{
    _infoBadge->SetActive(!_settings->IsRatingAlreadyPressed);
}

void RatingView::OnClick()
{
    if (_isOnNavBar && _settings->IsRatingAlreadyPressed && _gates->IsUnlocked(SoftLaunchMechanicType::Leaderboard))
        _navBar->ToFrame(NavBarMenuElementType::Leaderboard);
    else
        _dialogs->ShowDialog<RatingDialogController>().IsLeaderboardButtonEnabled(_isOnNavBar);
    _settings->IsRatingAlreadyPressed = true;
}
