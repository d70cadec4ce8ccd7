#include "game/tournament/page/TournamentRewardController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/tournament/page/TournamentLeagueInfoController.h"
#include "game/tournament/page/TournamentRosterController.h"
#include "game/tournament/page/TournamentRosterElementView.h"
#include "game/tournament/TournamentController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"

TournamentRewardController& TournamentRewardController::Build(
    Node& column, float bottom, TournamentRosterController& roster, TournamentLeagueInfoController& leagues)
{
    Place place = Place::Bottom({680, 144}, bottom + Height / 2 + 8);
    place.Pivot = {0.5f, 0.5f};
    Button& button =
        AddButton(column, place, Coral, "Tournament.Frame.Prize", {.Name = "PrizeButton", .Text = Style::Title});
    button.GetNode().SetActive(false);
    auto& panel = button.GetNode().Add<TournamentRewardController>();
    panel._rosterController = roster;
    panel._leagues = leagues;
    button.OnClick.Add(&panel, &TournamentRewardController::OnContinueClick);
    return panel;
}

void TournamentRewardController::SetVisible(bool isVisible)
{
    if (!GetNode().IsActive())
        HideButton();
    GetNode().SetActive(isVisible);
    AnimateShowButton();
}

void TournamentRewardController::AnimateShowButton()
{
    _growing.Kill();
    if (GetNode().IsActive())
        _growing = Tween::Scale(this, 1, 0.25f);
}

void TournamentRewardController::HideButton()
{
    _growing.Kill();
    GetNode().SetScale(0);
}

void TournamentRewardController::OnReset()
{
    _continueSequence.Kill();
    SetVisible(false);
}

bool TournamentRewardController::CanShowReward() const
{
    return _tournamentController->IsWeekRewardPending() && _rosterController->PlayerRosterElement();
}

void TournamentRewardController::OnContinueClick()
{
    if (_continueSequence.IsPlaying() || !CanShowReward())
        return;
    Sequence sequence;
    _continueSequence = sequence.Append(_rosterController->AnimateScrollToPlayer())
                            .Join(_leagues->AnimateScrollToCurrentLeague())
                            .AppendInterval(0.15f)
                            .Append(_rosterController->PlayerRosterElement()->AnimatePunchPrize())
                            .HoldInput(*_input, *this)
                            .OnComplete(this, &TournamentRewardController::DeliverPrize);
}

// The goods, the next league and the end of the week are saved together.
void TournamentRewardController::DeliverPrize()
{
    if (!CanShowReward())
        return;
    const int place = _tournamentController->RoomModel().PlayerPlace;
    const TournamentConnection& connection = _tournamentController->Connection();
    const auto [nextLeague, changeType] = connection.GetNextLeague();
    auto& screen = _rewardChestMechanicController->GetRewardScreen<TournamentPrizeRewardContentScreenView>(
        connection.RewardProvider->GetRewardProxyByPlace(place), CurrencySourceType::Meta,
        RewardedPlacements::RewardChestInTournamnet);
    screen.ShowScreen(
        _leagues->CurrentLeagueElement().WorldCenter(), CurrencySourceType::Meta, CurrencyMonetizationType::Free, true,
        _rewardCompleteCallback);
    SendAnalytics(changeType, nextLeague);
    _tournamentController->FinalizeWeek();
}

void TournamentRewardController::SendAnalytics(LeagueChangeType changeType, int nextLeagueSin) const
{
    const UserSnapshot& user = _tournamentController->User();
    const TournamentRoomModel& room = _tournamentController->RoomModel();
    const std::string league =
        TournamentUtils::GetLeagueId(nextLeagueSin, user.Score / TournamentConsts::PointsPerJuniorLeague);
    _analytics->TrackTournamentLeagueChangeEvent(changeType, league);
    _analytics->TrackTournamentLeagueChangeDialogEvent(user.LeagueLast, league);
    _analytics->TrackTournamentCyclePointsEvent(
        user.LeagueLast, room.PlayerPlace, room.PlayerScore(), _player->TotalLevelId);
}
