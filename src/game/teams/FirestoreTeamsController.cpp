#include "game/teams/FirestoreTeamsController.h"

#include "cloud/CloudNames.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/SyncController.h"
#include "game/profile/UserProfileProvider.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/teams/TeamPlayer.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/device/BuildSettings.h"

// This file follows the player's team. The operations on it are in FirestoreTeamsControllerActions.cpp.

namespace
{
// Whether the player has left on another device and was not removed. A team ends when its last member leaves, so a
// missing document counts as well.
bool HasLeft(const TeamDocument& team, const std::string& memberId)
{
    if (team.ReadState() == DocumentReadState::Missing)
        return true;
    bool hasLeft = false;
    for (const auto& [key, line] : team.Chat)
        if (line.MemberId == memberId && line.Type == int(TeamChatMessageType::System))
            hasLeft = line.Message.starts_with(TeamsConsts::LeftMessage) ||
                      (hasLeft && !line.Message.starts_with(TeamsConsts::JoinedMessage));
    return hasLeft;
}
}

FirestoreTeamsController::FirestoreTeamsController(
    TeamsRemoteConfig& config, FirestoreProvider& account, TeamPlayer& player, TeamsPlayerSettings& settings,
    DailySessionCounterService& sessions, SyncController& sync, AppAnalytics& analytics, const LocalizationUtils& texts,
    const BuildSettings& build, IUserProfileProvider& profile, CloudConnection& cloud)
    : TeamsController(config),
      _account(account),
      _player(player),
      _settings(settings),
      _sync(sync),
      _analytics(analytics),
      _texts(texts),
      _build(build),
      _cloud(cloud)
{
    account.AuthController().OnAuthenticate.Add(this, &FirestoreTeamsController::OnUserChanged);
    sessions.OnDateChanged.Add(this, &FirestoreTeamsController::OnDateChanged);
    profile.OnProfileChangedEvent.Add(this, [](FirestoreTeamsController& self) { self.UpdateOwnEntry(); });
    cloud.StateChanged.Add(this, &FirestoreTeamsController::UpdateOwnEntry);
    OnDateChanged(sessions.PreviousSessionDayDifferenceDays());
    _resolving = ResolvePendingAction();
}

bool FirestoreTeamsController::NeedsTeamSync() const
{
    return !HasTeam() && !_settings.TeamName.Get().empty();
}

std::string FirestoreTeamsController::CurrentMemberId() const
{
    return _account.UserDocumentId();
}

const TeamDocument& FirestoreTeamsController::Team() const
{
    if (!_document)
        throw InvalidState("the player has no team");
    return *_document;
}

DateTime FirestoreTeamsController::Now() const
{
    return _player.Now();
}

int FirestoreTeamsController::PlayerLevel() const
{
    return _player.Level();
}

FirestoreTeamsController::Document FirestoreTeamsController::Bind(const std::string& teamName) const
{
    return _account.FirestoreController().Bind<::TeamDocument>(TeamPath(teamName, _build.UsesTestTeams));
}

Task<FirestoreTeamsController::Document> FirestoreTeamsController::GetTeamByName(std::string teamName)
{
    if (!IsValidPathName(teamName))
        co_return Document();
    const auto wait = HoldWait();
    const Document document = Bind(teamName);
    co_await document->Read();
    co_return document->TeamInfo ? document : Document();
}

Task<> FirestoreTeamsController::SyncSavedTeam()
{
    if (const std::string team = _settings.TeamName; !team.empty())
        co_await Sync(team);
}

Task<bool> FirestoreTeamsController::LeaveSavedTeam()
{
    co_await SyncSavedTeam();
    co_return !HasTeam() || co_await Leave();
}

Task<> FirestoreTeamsController::Sync(std::string teamName)
{
    if (!_account.IsAccountLinked() || (HasTeam() && _name == teamName))
        co_return;
    if (!IsValidPathName(teamName))
        co_return _settings.TeamName.Set("");
    const std::string memberId = CurrentMemberId();
    const std::string storedName = _settings.TeamName;
    const Document document = Bind(teamName);
    co_await document->Read();

    const bool isOvertaken = memberId != CurrentMemberId() || storedName != _settings.TeamName.Get();
    if (isOvertaken || (HasTeam() && _name == teamName) || document->ReadState() == DocumentReadState::Unreadable)
        co_return;
    // A restore may have brought another team.
    Exit();
    if (!CheckIfMember(document, teamName))
        co_return;
    Enter(teamName, document);
    UpdateOwnEntry();
}

bool FirestoreTeamsController::CheckIfMember(const Document& document, const std::string& teamName)
{
    if (document->ReadState() != DocumentReadState::Missing && document->HasMember(CurrentMemberId()))
        return true;
    // The player may already be in another team.
    if (_settings.TeamName.Get() == teamName)
    {
        SaveTeamAsLeft();
        // While the player is leaving, the changed document can arrive before the answer to that operation. The pending
        // action stays for the answer.
        const bool isLeaving = _settings.PendingAction.Get().Kind == TeamActionKind::Leave;
        _settings.NeedToShowKickWarningDialog = !isLeaving && !HasLeft(*document, CurrentMemberId());
    }
    return false;
}

void FirestoreTeamsController::Enter(const std::string& teamName, const Document& document)
{
    Exit();
    _document = document;
    _name = teamName;
    _memberId = CurrentMemberId();
    _settings.TeamName = teamName;
    document->OnChangeEvent.Add(this, &FirestoreTeamsController::OnDocumentChanged);
    document->OnMissingEvent.Add(this, &FirestoreTeamsController::OnDocumentChanged);
    document->Subscribe();
    OnTeamStatusChangedEvent(true);
    OnTeamDocumentChangedEvent(_document.get());
}

void FirestoreTeamsController::Exit()
{
    const Document document = std::exchange(_document, nullptr);
    if (!document)
        return;
    document->OnChangeEvent.RemoveAll(this);
    document->OnMissingEvent.RemoveAll(this);
    document->Unsubscribe();
    // Keeps the document alive, because this may run inside one of its own events.
    _previousDocument = document;
    OnTeamDocumentChangedEvent(nullptr);
    OnTeamStatusChangedEvent(false);
}

void FirestoreTeamsController::SaveTeamAsLeft()
{
    _settings.LeavedTeamName = _settings.TeamName;
    _settings.TeamName = "";
    // Server time: devices compare it to find out which change is the latest.
    _settings.LastLeaveTime = Now();
    _sync.SetFirestoreNeedToSave();
}

void FirestoreTeamsController::OnDocumentChanged()
{
    OnUserChanged();
    const Document document = _document;
    if (!document)
        return;
    if (!CheckIfMember(document, _name))
        return Exit();
    // A restored copy may be older than the player's membership.
    if (_settings.TeamName.Get().empty())
        _settings.TeamName = _name;
    OnTeamDocumentChangedEvent(document.get());
}

void FirestoreTeamsController::OnUserChanged()
{
    // A player who signs out is still a member, so the saved name stays for the next sign-in.
    if (_memberId != CurrentMemberId())
        Exit();
}

void FirestoreTeamsController::OnDateChanged(int localDaysPassed)
{
    if (localDaysPassed >= 1)
        _settings.TeammatesKickToday = 0;
}
