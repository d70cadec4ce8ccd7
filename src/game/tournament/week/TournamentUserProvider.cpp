#include "game/tournament/week/TournamentUserProvider.h"

#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/tasks/WhenAny.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/UserProfileProvider.h"
#include "services/analytics/Attribution.h"

#include <climits>

namespace
{
// The pause after a failed write. Reading may still work then, so the loop in SendPoints would not wait by itself.
constexpr double SecondsAfterFailure = 10;
}

TournamentUserProvider::TournamentUserProvider(
    TournamentServices& services, std::string userId, const TournamentSettingsProvider& settings,
    const TournamentWeekProvider& week)
    : UserId(std::move(userId)),
      _services(services),
      _settingsProvider(settings),
      _weekProvider(week),
      _userNode(services.Paths.GetUserNodePath(week.LocalWeekId, UserId))
{
    services.Profile.OnProfileChangedEvent.Add(this, &TournamentUserProvider::ShowProfile);
}

Task<bool> TournamentUserProvider::Connect()
{
    _listener = _services.Database().Listen(_userNode, {this, &TournamentUserProvider::OnNode});
    co_await Wait::Until([this] { return Snapshot || _isRefused; });
    if (!Snapshot)
        co_return false;
    _services.Analytics.TrackTournamentUserIdProperty(UserId);
    // The profile may have changed before there was a connection.
    ShowProfile();
    co_return true;
}

bool TournamentUserProvider::IsPrizeTaken() const
{
    return _services.Saved.PaidWeek.Get() == _weekProvider.LocalWeekId || (Snapshot && Snapshot->IsCompleted);
}

void TournamentUserProvider::OnNode(const NodeSnapshot& node)
{
    if (node.Error == CloudErrorCode::Denied)
        return OnDeniedEvent();
    if (!IsDelivered(node))
        return;
    if (!node.Value)
        return OnMissing();
    Snapshot = ReadRecord<UserSnapshot>(*node.Value);
    _recordScore = Snapshot->Score;
    const UnsentPoints points = PointsToSend();
    Snapshot->Score += points.Count - (HaveSentPointsArrived() ? points.Sent : 0);
    _isNodeRemoved = false;
    OnRecord();
    SendPoints();
    OnChangedEvent();
}

void TournamentUserProvider::OnMissing()
{
    if (Snapshot)
    {
        if (!std::exchange(_isNodeRemoved, true))
            OnNodeRemovedEvent();
    }
    else if (!CanCreateNewUser())
        _isRefused = true;
    else if (!std::exchange(_isCreateRequested, true))
        Write(_userNode, Json::Parse(WriteRecord(CreateNewUser())));
}

void TournamentUserProvider::OnRecord()
{
    TournamentPlayerSettings& saved = _services.Saved;
    if (!Snapshot->RoomId.empty() && Snapshot->RoomId != saved.RoomId.Get())
        _services.Analytics.TrackTournamentChangeRoomEvent(Snapshot->RoomId, Snapshot->LeagueLast);
    saved.RoomId = Snapshot->RoomId;
    TryFillSearchId();
    // Once the prize is credited, the saved league is that of the next week.
    if (IsPrizeTaken())
        return;
    saved.LeagueLast = TournamentUtils::GetLeagueLastIntVal(*Snapshot);
    saved.Score = Snapshot->Score;
    _services.Analytics.TrackCurrentLeagueProperty(Snapshot->LeagueLast);
}

bool TournamentUserProvider::CanCreateNewUser() const
{
    return _weekProvider.IsRunning();
}

UserSnapshot TournamentUserProvider::CreateNewUser() const
{
    const TournamentSettingsSnapshot& settings = *_settingsProvider.Snapshot;
    const int senior = std::max(0, std::min(_services.Saved.LeagueLast.Get(), settings.MaxLeagueSin));
    const int junior = std::max(
        0, std::min(_services.Saved.Score.Get() / TournamentConsts::PointsPerJuniorLeague, settings.MaxLeagueJun));
    const UserProfile& profile = _services.Profile.GetUserProfile();
    return {
        .Name = profile.Name,
        .Avatar = {profile.Avatar.Id, profile.Avatar.IsAnonymous, profile.Avatar.IsUnlocked, int(profile.Avatar.Tier)},
        .LeagueFilter = _services.Paths.GetLeagueString(senior, junior, true),
        .LeagueLast = _services.Paths.GetLeagueString(senior, junior, false),
        .SearchId = GetSearchId()};
}

std::optional<std::string> TournamentUserProvider::GetSearchId() const
{
    std::string id = _services.Attribution.AttributionId();
    return id.empty() ? std::nullopt : std::optional(std::move(id));
}

void TournamentUserProvider::TryFillSearchId()
{
    if (_isSearchIdRequested || !Snapshot->SearchId.value_or("").empty())
        return;
    if (const auto id = GetSearchId())
    {
        _isSearchIdRequested = true;
        Write(_userNode + "/SearchId", *id);
    }
}

void TournamentUserProvider::ShowProfile()
{
    if (!Snapshot || _isNodeRemoved)
        return;
    // Not by Write: an older server refuses a new name, and that must not end the sending of points.
    const UserSnapshot user = CreateNewUser();
    if (user.Name != Snapshot->Name)
        IgnoreErrors(_services.Database().Set(_userNode + "/Name", user.Name));
    if (user.Avatar != Snapshot->Avatar)
        IgnoreErrors(_services.Database().Set(_userNode + "/Avatar", Json::Parse(WriteRecord(user.Avatar))));
}

Task<> TournamentUserProvider::UpdateScore(int score)
{
    const auto add = [score](int points) { return int(std::clamp<int64_t>(int64_t(points) + score, 0, INT_MAX)); };
    Snapshot->Score = add(Snapshot->Score);
    _services.Saved.Score = add(_services.Saved.Score);
    UnsentPoints points = PointsToSend();
    points.Count += score;
    _services.Saved.UnsentPoints = points;
    return SendPoints();
}

UnsentPoints TournamentUserProvider::PointsToSend() const
{
    const UnsentPoints points = _services.Saved.UnsentPoints;
    return points.Week == _weekProvider.LocalWeekId ? points : UnsentPoints{.Week = _weekProvider.LocalWeekId};
}

bool TournamentUserProvider::HaveSentPointsArrived() const
{
    const UnsentPoints points = PointsToSend();
    return points.Sent != 0 && _recordScore >= points.ScoreWithSent;
}

void TournamentUserProvider::ConfirmSentPoints()
{
    UnsentPoints points = PointsToSend();
    points.Count -= std::exchange(points.Sent, 0);
    _services.Saved.UnsentPoints = points;
}

// After a kill or a lost answer, the score in the record tells whether the points have arrived.
Task<> TournamentUserProvider::SendPoints()
{
    if (std::exchange(_isSendingPoints, true))
        co_return;
    while (PointsToSend().Count != 0 && !_isNodeRemoved && !_isRefused)
    {
        // Waits until the cloud answers, so that the score saved below is up to date when the points are sent.
        const NodeSnapshot newest = co_await _services.Database().Get(_userNode);
        if (!newest.Value)
            break;
        _recordScore = ReadRecord<UserSnapshot>(*newest.Value).Score;
        if (HaveSentPointsArrived())
        {
            ConfirmSentPoints();
            continue;
        }
        UnsentPoints points = PointsToSend();
        points.Sent = points.Count;
        points.ScoreWithSent = _recordScore + points.Sent;
        _services.Saved.UnsentPoints = points;
        // The saved points are on the disk at the end of this frame.
        co_await Wait::NextFrame();
        co_await IncrementScore(points.Sent);
        // Points that the player earns during this pause are sent together with these.
        if (PointsToSend().Sent != 0)
            co_await Wait::RealSeconds(SecondsAfterFailure);
    }
    _isSendingPoints = false;
}

Task<> TournamentUserProvider::IncrementScore(int count)
{
    try
    {
        co_await _services.Database().Increment(_userNode + "/Score", count);
        ConfirmSentPoints();
    }
    catch (const CloudError& error)
    {
        if (error.Code != CloudErrorCode::Unavailable && error.Code != CloudErrorCode::SignedOut)
            OnRefusal(error);
    }
}

Task<> TournamentUserProvider::SetScore(int score)
{
    return Write(_userNode + "/Score", score);
}

Task<> TournamentUserProvider::UpdateCompleteWeek()
{
    co_await Write(_userNode + "/IsCompleted", true);
    Snapshot->IsCompleted = true;
}

Task<> TournamentUserProvider::DeleteUser()
{
    return Write(_userNode, Json());
}

Task<> TournamentUserProvider::Write(std::string path, Json value)
{
    if (_isNodeRemoved)
        co_return;
    try
    {
        co_await _services.Database().Set(path, std::move(value));
    }
    catch (const CloudError& error)
    {
        if (error.Code != CloudErrorCode::Denied && error.Code != CloudErrorCode::NotFound)
            throw;
        OnRefusal(error);
    }
}

void TournamentUserProvider::OnRefusal(const CloudError& error)
{
    Dbg::LogWarning(std::string("[Tournament] A write was refused: ") + error.what());
    _isRefused = true;
}
