#include "game/teams/FirestoreTeamsController.h"

#include "base/tasks/WhenEnded.h"
#include "base/text/LetterKinds.h"
#include "cloud/CloudNames.h"
#include "engine/frame/Wait.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/TeamPlayer.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/cloud/client/CloudConnection.h"

namespace
{
constexpr double SecondsToNextTry = 5;

bool HasHappened(const TeamPendingAction& action, const TeamDocument& team)
{
    const TeamChatMessage* request = team.Chat.Find(action.MessageId);
    switch (action.Kind)
    {
    case TeamActionKind::Leave:
        return !team.HasMember(action.MemberId);
    case TeamActionKind::Help:
        return !request || HasHelped(*request, action.MemberId);
    case TeamActionKind::Collect:
        return !request;
    default:
        return team.HasMember(action.MemberId);
    }
}
}

bool FirestoreTeamsController::Fail(TeamFailure failure)
{
    _lastFailure = failure;
    _isLastWriteInDoubt = false;
    return false;
}

Task<bool> FirestoreTeamsController::SaveDocument(Document document, Operation operation, bool needValidate)
{
    if (!document)
        co_return Fail(TeamFailure::NotAllowed);
    if (!_account.IsAccountLinked())
        co_return Fail(TeamFailure::NoConnection);
    const auto wait = HoldWait();

    // Made once, and only when the document is there: the server's time is known by then.
    std::optional<TeamActor> actor;
    TeamFailure refusal = TeamFailure::None;
    const Task<bool> transaction = document->Transact(
        [&](::TeamDocument& team, bool)
        {
            if (!actor)
                actor = _player.MakeActor(Config());
            refusal = actor->Id == CurrentMemberId() ? operation(team, *actor) : TeamFailure::NotAllowed;
            if (refusal != TeamFailure::None)
                return TransactAction::Refuse;
            if (team.Members.IsEmpty())
                return TransactAction::Delete;
            if (needValidate)
                TeamOperations::CleanUp(team, *actor);
            return TransactAction::Write;
        });
    co_await WhenEnded(transaction);
    try
    {
        co_return transaction.Result() || Fail(refusal);
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        Fail(TeamFailure::NoConnection);
        _isLastWriteInDoubt = actor && IsTransientFailure(std::current_exception());
    }
    co_return false;
}

Task<bool> FirestoreTeamsController::SaveWithPendingAction(
    TeamPendingAction action, Document document, Operation operation, bool needValidate)
{
    if (!document)
        co_return Fail(TeamFailure::NotAllowed);
    if (_settings.PendingAction.IsStored())
        co_return Fail(_resolving.IsEnded() ? TeamFailure::NotAllowed : TeamFailure::NoConnection);
    // Refuses what has already been done. If that were saved as pending and the game killed, the next start would pay
    // for it again.
    if (document == _document)
    {
        ::TeamDocument copy = *document;
        if (const TeamFailure refusal = operation(copy, _player.MakeActor(Config())); refusal != TeamFailure::None)
            co_return Fail(refusal);
    }

    action.MemberId = CurrentMemberId();
    _settings.PendingAction = action;
    // The pending action is on the disk at the end of this frame.
    co_await Wait::NextFrame();
    const bool isStored = co_await SaveDocument(document, std::move(operation), needValidate);
    if (isStored)
        ApplyPendingAction(document);
    else if (_isLastWriteInDoubt)
        _resolving = ResolvePendingAction();
    else
        _settings.PendingAction.Delete();
    co_return isStored;
}

Task<> FirestoreTeamsController::ResolvePendingAction()
{
    for (double pause = 0; _settings.PendingAction.IsStored(); pause = SecondsToNextTry)
    {
        co_await Wait::RealSeconds(pause);
        if (!_account.IsInitialize() || !_account.IsAccountLinked())
            continue;
        const TeamPendingAction action = _settings.PendingAction;
        // The pending action belongs to another account, or is damaged.
        if (action.MemberId != CurrentMemberId() || !IsValidPathName(action.Team))
            co_return _settings.PendingAction.Delete();

        const Document document = Bind(action.Team);
        co_await WhenEnded(document->Read());
        const DocumentReadState state = document->ReadState();
        if (state == DocumentReadState::NotRead || action.MemberId != CurrentMemberId() ||
            _settings.PendingAction.Get().Kind != action.Kind)
            continue;
        if (state == DocumentReadState::Unreadable || !HasHappened(action, *document))
            co_return _settings.PendingAction.Delete();
        ApplyPendingAction(document);
        _player.UpdateCoinCounters();
    }
}

void FirestoreTeamsController::ApplyPendingAction(const Document& document)
{
    const TeamPendingAction action = _settings.PendingAction;
    _settings.PendingAction.Delete();
    switch (action.Kind)
    {
    case TeamActionKind::None:
        return;
    case TeamActionKind::Create:
        _player.ChargeForFounding(action.Price);
        [[fallthrough]];
    case TeamActionKind::Join:
        if (action.Kind == TeamActionKind::Join)
            _analytics.TrackTeamsChatSystemMessage("user_accepted_team");
        _settings.TeamName = action.Team;
        if (action.MemberId == CurrentMemberId())
            Enter(action.Team, document);
        break;
    case TeamActionKind::Leave:
        _analytics.TrackTeamsLeftCurrentTeam();
        _settings.TeamName = action.Team;
        SaveTeamAsLeft();
        Exit();
        break;
    case TeamActionKind::Help:
        _player.CreditHelpReward(Config());
        break;
    case TeamActionKind::Collect:
        _player.CreditRequestedItems(Config());
        break;
    }
    _sync.SetFirestoreNeedToSave();
}

Task<bool> FirestoreTeamsController::Create(std::string teamName, TeamInfo teamInfo, int price)
{
    teamName = TrimWhiteSpace(teamName);
    if (!IsValidPathName(teamName))
        co_return Fail(TeamFailure::BadName);
    if (HasTeam() || NeedsTeamSync())
        co_return Fail(HasTeam() ? TeamFailure::NotAllowed : TeamFailure::NoConnection);
    if (_player.Coins() < price)
        co_return Fail(TeamFailure::NotEnoughCoins);
    const Operation create = [&](auto& team, auto& actor) { return TeamOperations::Create(team, actor, teamInfo); };
    const TeamPendingAction action{.Kind = TeamActionKind::Create, .Team = teamName, .Price = price};
    co_return co_await SaveWithPendingAction(action, Bind(teamName), create, false);
}

Task<bool> FirestoreTeamsController::EditTeam(TeamInfo teamInfo)
{
    return SaveDocument(
        _document, [teamInfo](auto& team, auto& actor) { return TeamOperations::Edit(team, actor, teamInfo); }, true);
}

Task<bool> FirestoreTeamsController::Join(std::string teamName)
{
    if (!IsValidPathName(teamName))
        return Task<bool>::From(Fail(TeamFailure::NoTeam));
    if (HasTeam() || NeedsTeamSync())
        return Task<bool>::From(Fail(HasTeam() ? TeamFailure::NotAllowed : TeamFailure::NoConnection));
    return SaveWithPendingAction({TeamActionKind::Join, teamName}, Bind(teamName), TeamOperations::Join, false);
}

Task<bool> FirestoreTeamsController::Leave()
{
    bool hasMates = false;
    bool wasLeader = false;
    const Operation leave = [&](::TeamDocument& team, const TeamActor& actor)
    {
        hasMates = team.Members.Count() > 1;
        wasLeader = team.IsLedBy(actor.Id);
        return TeamOperations::Leave(team, actor);
    };
    const TeamPendingAction action{TeamActionKind::Leave, _name};
    if (!co_await SaveWithPendingAction(action, _document, leave, true))
        co_return false;
    if (hasMates)
        _analytics.TrackTeamsChatSystemMessage("user_left_team");
    if (hasMates && wasLeader)
    {
        _analytics.TrackTeamsLeaderChange();
        _analytics.TrackTeamsChatSystemMessage("user_beacame_leader");
    }
    co_return true;
}

Task<bool> FirestoreTeamsController::Kick(std::string memberId)
{
    const Operation kick = [&](auto& team, auto& actor) { return TeamOperations::Kick(team, actor, memberId); };
    if (!co_await SaveDocument(_document, kick, true))
        co_return false;
    _analytics.TrackTeamsChatSystemMessage("user_exluded");
    _analytics.TrackTeamsExcludeUser();
    co_return true;
}

Task<bool> FirestoreTeamsController::AddChatMessage(TeamChatMessageType type, std::string message, std::string id)
{
    const Operation post = [=](auto& team, TeamActor actor)
    {
        actor.Key.replace(actor.Key.find(':') + 1, actor.Key.npos, id);
        return team.HasMessage(id) ? TeamFailure::None : TeamOperations::Post(team, actor, type, message);
    };
    return SaveDocument(_document, post, true);
}

Task<bool> FirestoreTeamsController::DoHelp(std::string messageId)
{
    const std::string text =
        HasTeam() ? _texts.LocalizedString("Teams.Screen.Tab.Help.Message.User", CurrentTeamMember().Name) : "";
    return SaveWithPendingAction(
        {TeamActionKind::Help, _name, messageId}, _document,
        [=](auto& team, auto& actor) { return TeamOperations::Help(team, actor, messageId, text); }, true);
}

Task<bool> FirestoreTeamsController::WithdrawHelp(std::string messageId)
{
    return SaveWithPendingAction(
        {TeamActionKind::Collect, _name, messageId}, _document,
        [=](auto& team, auto& actor) { return TeamOperations::Collect(team, actor, messageId); }, true);
}

Task<> FirestoreTeamsController::UpdateOwnEntry()
{
    const auto update = [this](::TeamDocument& team, bool)
    {
        const TeamActor actor = _player.MakeActor(Config());
        if (!team.HasMember(actor.Id))
            return TransactAction::Refuse;
        const TeamMember before = team.Members.At(actor.Id);
        TeamOperations::CleanUp(team, actor);
        return team.Members.At(actor.Id) == before ? TransactAction::Refuse : TransactAction::Write;
    };
    // The player's own operations wait for an update that has begun. So none begins while the cloud does not answer,
    // and at most one is running while one more is due.
    if (!_cloud.IsConnected() || std::exchange(_isEntryUpdateDue, true))
        co_return;
    co_await _updatingEntry;
    _isEntryUpdateDue = false;
    if (!HasTeam())
        co_return;
    // Tried on the known state first, because right after the start a transaction would read the team once more.
    ::TeamDocument known = *_document;
    if (update(known, true) == TransactAction::Write)
        _updatingEntry = WhenEnded(_document->Transact(update));
}
