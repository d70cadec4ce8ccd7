#include "game/tournament/badges/RatingViewSwitcherController.h"

#include "engine/layout/SafeArea.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/finish/FinalScreenRatingViewAnimator.h"
#include "game/tournament/badges/FinalScreenTournamentRatingViewAnimator.h"
#include "game/tournament/badges/RatingView.h"
#include "game/tournament/badges/TournamentRatingControllers.h"
#include "game/tournament/badges/TournamentRatingView.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/widgets/progress/Counter.h"

RatingViewSwitcherController& RatingViewSwitcherController::BuildForMenu(Node& parent)
{
    const Place place = Place::Top({}, 224);
    Node& node = parent.AddNode("Ratings").Add<SafeAreaFitter>().GetNode();
    auto& switcher = node.Add<RatingViewSwitcherController>();
    switcher._raitingView = RatingView::AddTo(AddCounter(node, place, "icons/trophy"), true).GetNode();
    switcher._raitingView->Add<MenuRatingController>();

    Node& badge = TournamentRatingView::BuildForMenu(node, place).GetNode();
    badge.Add<ElementUnLocker>(
        UnLockElementType::Tournament, badge.Add<TournamentMainMenuRatingController>(),
        UnLockerUpdateEvent::OnNavBarEnabled);
    switcher._tournamentRatingView = badge;
    return switcher;
}

RatingViewSwitcherController& RatingViewSwitcherController::BuildForFinalScreen(
    Node& parent, Node& source, bool isDepthSecrets)
{
    const Place place = Place::TopLeft({}, 40, 80);
    Node& node = parent.AddNode("Ratings");
    auto& switcher = node.Add<RatingViewSwitcherController>();
    Counter& counter = *FinalScreenRatingViewAnimator::Build(node, place, source).Find<Counter>();
    switcher._raitingView = RatingView::AddTo(counter, false).GetNode();

    Node& badge = TournamentRatingView::BuildForFinalScreen(node, place).GetNode();
    auto& controller = badge.Add<TournamentFinalScreenRatingController>();
    if (!isDepthSecrets)
        badge.Add<ElementUnLocker>(UnLockElementType::Tournament, controller, UnLockerUpdateEvent::OnLevelEnd);
    badge.Add<FinalScreenTournamentRatingViewAnimator>(source);
    switcher._tournamentRatingView = badge;
    return switcher;
}

void RatingViewSwitcherController::Construct()
{
    _softLaunchController->MechanicStatusChangedEvent.Add(this, &RatingViewSwitcherController::UpdateState);
    if (auto* unLocker = _tournamentRatingView->Find<ElementUnLocker>())
        unLocker->OnUpdated.Add(this, &RatingViewSwitcherController::UpdateState);
}

void RatingViewSwitcherController::UpdateState()
{
    const bool hasTournament = _softLaunchController->IsUnlocked(SoftLaunchMechanicType::Tournament);
    _raitingView->SetActive(!hasTournament);
    _tournamentRatingView->SetActive(hasTournament);
}

IFinalScreenRaitingAnimator& RatingViewSwitcherController::GetRatingAnimator()
{
    UpdateState();
    return *(_raitingView->IsActive() ? _raitingView : _tournamentRatingView)->Find<IFinalScreenRaitingAnimator>();
}

void RatingViewSwitcherController::Hide()
{
    DisableViewInteraction();
    _raitingView->SetOpacity(0);
    _tournamentRatingView->SetOpacity(0);
}
