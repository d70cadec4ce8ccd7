#pragma once

#include "base/random/Guid.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/teams/TeamOperations.h"
#include "game/teams/TeamPendingAction.h"

class AppAnalytics;
class BuildSettings;
class CloudConnection;
class DailySessionCounterService;
class FirestoreProvider;
class IUserProfileProvider;
class LocalizationUtils;
class SyncController;
class TeamPlayer;
class TeamsPlayerSettings;

// Gives access to the rules of teams, wherever the teams are stored.
class TeamsController : public Object
{
public:
    explicit TeamsController(TeamsRemoteConfig& config) : _config(config) {}

    const TeamsConfig& Config() const { return _config.GetConfigData(); }

private:
    TeamsRemoteConfig& _config;
};

// Follows the player's team, and does everything that a player can do with teams. Nothing on the device changes before
// the cloud has stored it. Operations return whether it was stored; if not, LastFailure tells why.
class FirestoreTeamsController : public TeamsController, public IAccountTeam
{
public:
    using Document = std::shared_ptr<::TeamDocument>;

    FirestoreTeamsController(
        TeamsRemoteConfig& config, FirestoreProvider& account, TeamPlayer& player, TeamsPlayerSettings& settings,
        DailySessionCounterService& sessions, SyncController& sync, AppAnalytics& analytics,
        const LocalizationUtils& texts, const BuildSettings& build, IUserProfileProvider& profile,
        CloudConnection& cloud);
    ~FirestoreTeamsController() override { Retire(); }

    Event<bool> OnTeamStatusChangedEvent;
    // Passes null when the team is no longer followed.
    Event<const ::TeamDocument*> OnTeamDocumentChangedEvent;

    bool HasTeam() const { return _document != nullptr; }
    // True if the player's saved team could not be read yet. Sync has to be tried again then.
    bool NeedsTeamSync() const;
    const std::string& Name() const { return _name; }
    // Null if the player has no team.
    const ::TeamDocument* TeamDocument() const { return _document.get(); }
    std::string CurrentMemberId() const;
    // Throws if the player has no team. So does CurrentTeamMember.
    const ::TeamDocument& Team() const;
    // This can change at any time, and whatever only the leader may do has to end with it.
    bool IsLeader() const { return HasTeam() && Team().IsLedBy(CurrentMemberId()); }
    const TeamMember& CurrentTeamMember() const { return Team().Members.At(CurrentMemberId()); }
    DateTime Now() const;
    int PlayerLevel() const;

    // Reads the player's saved team.
    Task<> SyncSavedTeam() override;
    Task<bool> LeaveSavedTeam() override;
    // Both throw if the cloud does not answer. GetTeamByName returns null if there is no such team.
    Task<> Sync(std::string teamName);
    Task<Document> GetTeamByName(std::string teamName);

    // Also charges the price.
    Task<bool> Create(std::string teamName, TeamInfo teamInfo, int price);
    Task<bool> EditTeam(TeamInfo teamInfo);
    Task<bool> Join(std::string teamName);
    Task<bool> Leave();
    Task<bool> Kick(std::string memberId);
    // Whoever sends a message again passes the same id, because it may have arrived without an answer.
    Task<bool> AddChatMessage(TeamChatMessageType type, std::string message, std::string id = NewGuid());
    Task<bool> DoHelp(std::string messageId);
    // Collects the help that others have given to the player's own request.
    Task<bool> WithdrawHelp(std::string messageId);
    // Tells the team the player's new name, portrait or trophies, if there are any. The player does not notice.
    Task<> UpdateOwnEntry();

    // Whether the player waits for an answer of the cloud: as long as anybody holds a result of HoldWait.
    bool IsWaiting() const { return _wait.use_count() > 1; }
    std::shared_ptr<const void> HoldWait() const { return _wait; }

    TeamFailure LastFailure() const { return _lastFailure; }

private:
    using Operation = std::function<TeamFailure(::TeamDocument&, const TeamActor&)>;

    Document Bind(const std::string& teamName) const;
    bool Fail(TeamFailure failure);
    Task<bool> SaveDocument(Document document, Operation operation, bool needValidate);
    // Like SaveDocument, but saves the pending action first, and afterwards changes the device accordingly.
    Task<bool> SaveWithPendingAction(
        TeamPendingAction action, Document document, Operation operation, bool needValidate);
    // Asks the cloud until it is known whether the pending action has happened there.
    Task<> ResolvePendingAction();
    // Call it when the action has happened in the cloud: charges or credits the player, and updates the saved team.
    void ApplyPendingAction(const Document& document);

    void Enter(const std::string& teamName, const Document& document);
    void Exit();
    void SaveTeamAsLeft();
    bool CheckIfMember(const Document& document, const std::string& teamName);
    void OnDocumentChanged();
    void OnUserChanged();
    void OnDateChanged(int localDaysPassed);

    FirestoreProvider& _account;
    TeamPlayer& _player;
    TeamsPlayerSettings& _settings;
    SyncController& _sync;
    AppAnalytics& _analytics;
    const LocalizationUtils& _texts;
    const BuildSettings& _build;
    const CloudConnection& _cloud;

    Document _document;
    Document _previousDocument;
    std::string _name;
    // The player for whom the document was subscribed.
    std::string _memberId;
    TeamFailure _lastFailure = TeamFailure::None;
    // The last write has left the device, and no answer has come.
    bool _isLastWriteInDoubt = false;
    Task<> _resolving = Task<>::From();
    Task<> _updatingEntry = Task<>::From();
    bool _isEntryUpdateDue = false;
    // Shared by everything that the player waits for.
    std::shared_ptr<const void> _wait = std::make_shared<int>();
};
