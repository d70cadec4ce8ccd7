#include "game/events/contest/FakeContestButtons.h"

#include "game/connection/CheckInternetConnectionComponent.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/events/contest/dialog/FakeContestDialogController.h"
#include "game/events/contest/PlaceArrowAnimator.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/Sparks.h"
#include "kit/widgets/panels/Chips.h"

namespace
{
constexpr float PlaceUpdateInterval = 1;
}

void BaseFakeContestButtonView::OnEnable()
{
    if (auto* connection = Find<CheckInternetConnectionComponent>())
    {
        connection->OnInternetStatusChanged.RemoveAll(this);
        connection->OnInternetStatusChanged.Add(this, &BaseFakeContestButtonView::UpdateCounter);
    }
    UpdateCounter();
}

void BaseFakeContestButtonView::ShowUnlocked()
{
    BaseEventScheduleButtonView::ShowUnlocked();
    UpdateCounter();
}

bool BaseFakeContestButtonView::IsOnline() const
{
    const auto* connection = Find<CheckInternetConnectionComponent>();
    return !connection || connection->IsInternetReachable();
}

void BaseFakeContestButtonView::UpdateCounter()
{
    if (Placement() != DialogPlacementType::MainScreen)
        StatusChip().SetText(
            Contest().IsEventStarted() && IsOnline() ? std::to_string(Contest().GetPlayerScore()) : "---");
}

void BaseFakeContestButtonView::ShowEventDialog()
{
    if (IsOnline())
        Dialogs().ShowDialogWithStayBanner<FakeContestDialogController>();
    else
        Dialogs().ShowDialogWithStayBanner<CheckInternetConnectionDialogController>().SetText(
            "Event.Regatta.Title", "Event.Regatta.Tutorial.NoInternet.Dialog");
}

void FakeContestGameScreenButtonView::PlayParticle()
{
    if (IsEnabled())
        _effects->GetFromPool<EventButtonEffect>(GetNode().WorldCenter(), GetNode());
}

void FakeContestMainScreenButtonView::AddPlacePane()
{
    _placePane = AddChip(UnlockedPanel(), Place::TopRight({}, -20, -14), ChipKind::Sun, "");
    _placePane->GetNode().SetName("Place");
    _placePane->GetNode().SetActive(false);
    _arrowAnimator = PlaceArrowAnimator::Build(UnlockedPanel(), Place::TopLeft({48, 48}, -24, -12));
}

void FakeContestMainScreenButtonView::ShowUnlocked()
{
    BaseFakeContestButtonView::ShowUnlocked();
    ShowPlace(_settings->EarlyPlayerPlace);
}

void FakeContestMainScreenButtonView::OnUpdate(float seconds)
{
    if (Contest().IsFinalized())
        return;
    if (_time <= 0 && IsUnlocked())
    {
        UpdateCounter();
        UpdatePlace();
        _time = PlaceUpdateInterval;
    }
    _time -= seconds;
}

void FakeContestMainScreenButtonView::UpdatePlace()
{
    const int place = Contest().ComputePlayerPlace();
    const int earlyPlace = _settings->EarlyPlayerPlace;
    if (place == -1 || !_canUpdatePlace || place == earlyPlace)
        return;
    _settings->EarlyPlayerPlace = place;
    if (earlyPlace == 0)
        return ShowPlace(place);
    const Sequence arrow = place > earlyPlace ? _arrowAnimator->AnimateDown() : _arrowAnimator->AnimateUp();
    arrow.InsertCallback(0.2, this, [place](FakeContestMainScreenButtonView& self) { self.ShowPlace(place); });
}

void FakeContestMainScreenButtonView::ShowPlace(int place)
{
    _placePane->GetNode().SetActive(place > 0);
    _placePane->SetText(std::to_string(place));
}

bool FakeContestMainScreenButtonView::HasFinalScreenAction() const
{
    return Contest().HasAnyReward() && IsOnline();
}

Task<> FakeContestMainScreenButtonView::DoFinalScreenAction()
{
    return Dialogs().ShowDialog<FakeContestDialogController>().DoOnGetRewardScreenAction();
}
