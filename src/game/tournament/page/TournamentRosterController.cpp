#include "game/tournament/page/TournamentRosterController.h"

#include "engine/layout/Overlap.h"
#include "engine/nodes/Scene.h"
#include "game/tournament/page/RosterElementPrizePopupView.h"
#include "game/tournament/page/TournamentRosterElementView.h"
#include "game/tournament/rows/PinnedRow.h"
#include "game/tournament/rows/RankList.h"
#include "game/tournament/rows/RankRow.h"
#include "game/tournament/TournamentController.h"
#include "kit/sound/SoundManager.h"

TournamentRosterController& TournamentRosterController::Build(Node& column, float bottom)
{
    ScrollView& list = AddRankList(column, bottom);
    auto& roster = list.GetNode().Add<TournamentRosterController>();
    list.OnScroll.Add(&roster, &TournamentRosterController::InvokeOnScroll);
    roster._pinned = PinnedRow::Build(list, RankListMargin);
    roster._playerInfoElement = TournamentRosterElementView::Build(roster._pinned->GetNode());
    roster._playerInfoElement->Find<Button>()->OnClick.Add(&roster, &TournamentRosterController::AnimateScrollToPlayer);
    roster._prizePopup = RosterElementPrizePopupView::Build(column);
    return roster;
}

ScrollView& TournamentRosterController::List() const
{
    return *Find<ScrollView>();
}

void TournamentRosterController::Setup()
{
    const TournamentConnection& connection = _tournamentController->Connection();
    const TournamentSettingsSnapshot& settings = *connection.Settings->Snapshot;
    const TournamentRoomModel& model = _tournamentController->RoomModel();
    _count = 0;
    for (const auto& [id, snapshot] : model.SortedRoster)
    {
        TournamentRosterElementView& row = GetRow(_count++);
        const bool isProtected = _tournamentController->IsUserLeagueChangeProtected(id);
        const TournamentRosterEntry entry{
            .Place = _count,
            .UserId = id,
            .Snapshot = snapshot,
            .IsPlayer = id == model.PlayerId,
            .RewardType = connection.RewardProvider->GetRewardTypeByPlace(_count),
            .ChangeType = TournamentUtils::GetLeagueChange(_count, isProtected, settings, model.Count()),
            .CurrentLeague = _tournamentController->League(),
            .MaxLeague = std::min(settings.MaxLeagueSin, TournamentConsts::LeagueCount - 1)};
        row.Setup(entry);
        if (!entry.IsPlayer)
            continue;
        _playerRosterElement = row;
        _playerInfoElement->Setup(entry);
        _pinned->PlayerRow = row.GetNode().Parent();
    }
    _playerPlace = model.PlayerPlace;
    SaveSeenPlace();
    const int shownPrize = _popupPlace;
    CalculateLayoutGroupBottom();
    if (shownPrize > 0 && shownPrize <= _count)
        ShowPrizePopup(shownPrize);
}

void TournamentRosterController::SaveSeenPlace()
{
    if (_playerRosterElement && IsEnabled())
        _saved->SetLastSeen(_tournamentController->Place());
}

TournamentRosterElementView& TournamentRosterController::GetRow(int index)
{
    if (size_t(index) == _tournamentRosterElements.size())
    {
        Node& holder = List().Content().AddNode("Row" + std::to_string(index + 1), RankRowPlace(index));
        auto& row = GetNode().GetScene().Create<TournamentRosterElementView>(holder);
        row.Find<Button>()->OnClick.Add(
            this, [index](TournamentRosterController& self) { self.OnRosterElementClick(index + 1); });
        _tournamentRosterElements.push_back(row);
    }
    return *_tournamentRosterElements[size_t(index)];
}

void TournamentRosterController::OnReset()
{
    _count = 0;
    _playerRosterElement = nullptr;
    _pinned->PlayerRow = nullptr;
    _pinned->PlayerInfoHide();
    CalculateLayoutGroupBottom();
    List().StopMovement();
    List().SetVerticalPosition(1);
}

void TournamentRosterController::SetBottom(float bottom)
{
    SetRankListBottom(List(), bottom);
    CalculateLayoutGroupBottom();
}

// Leaves room at the end of the list, so that the pinned row does not cover the last rows. If the player is among
// these, the pinned row is hidden there and needs no room.
void TournamentRosterController::CalculateLayoutGroupBottom()
{
    const float behindPlayer = float(_count - _playerPlace + 1) * (RankRow::Height + RankRow::Spacing);
    SetRankListLength(List(), _count, behindPlayer > GetNode().Size().Y);
    InvokeOnScroll();
    if (_playerRosterElement)
        _pinned->OnScroll();
}

void TournamentRosterController::InvokeOnScroll()
{
    HidePrizePopup();
    for (int index = 0; const auto& row : _tournamentRosterElements)
        row->GetNode().SetActive(index++ < _count && WorldSpaceOverlaps(*row->GetNode().Parent(), GetNode()));
}

void TournamentRosterController::OnRosterElementClick(int place)
{
    const bool wasOpen = _popupPlace == place;
    InvokeOnScroll();
    if (wasOpen)
        return;
    ShowPrizePopup(place);
    _sounds->PlaySound(AudioName::ButtonAquarium);
}

void TournamentRosterController::HidePrizePopup()
{
    _popupPlace = 0;
    _prizePopup->OnReset();
}

void TournamentRosterController::ShowPrizePopup(int place)
{
    _popupPlace = place;
    _prizePopup->Setup(_tournamentController->Connection().RewardProvider->GetReward(place), GetRow(place - 1).Prize());
}

Tween TournamentRosterController::AnimateScrollToPlayer()
{
    if (!_playerRosterElement)
        return Sequence();
    List().StopMovement();
    const auto read = [](ScrollView& list) { return list.NormalizedPosition().Y; };
    return Tween::Value(
               &List(), read, List().PositionToCenter(*_pinned->PlayerRow).Y, 0.5f, &ScrollView::SetVerticalPosition)
        .HoldInput(*_input, *this);
}

void TournamentRosterController::OnNavBarActivate()
{
    _pinned->CanAnimate = true;
    SaveSeenPlace();
    CalculateLayoutGroupBottom();
}

void TournamentRosterController::OnNavBarHide()
{
    _pinned->CanAnimate = false;
    _pinned->PlayerInfoHide();
    InvokeOnScroll();
}
