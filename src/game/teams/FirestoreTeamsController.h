#pragma once

#include "game/account/save/FirestoreSyncController.h"
#include "game/teams/TeamOperations.h"
#include "game/teams/TeamPendingAction.h"

class AppAnalytics;
class BuildSettings;
class DailySessionCounterService;
class FirestoreProvider;
class LocalizationUtils;
class SyncController;
class TeamPlayer;
class TeamsPlayerSettings;

// What teams are like, whoever keeps them.
class TeamsController : public Object
{
public:
    explicit TeamsController(TeamsRemoteConfig& config) : _config(config) {}

    const TeamsConfig& Config() const { return _config.GetConfigData(); }

private:
    TeamsRemoteConfig& _config;
};

// Follows the player's team, and does all that a player can do with teams. Nothing on the device changes before the
// cloud has stored it. An operation answers whether it was stored; after false, LastFailure tells why not.
class FirestoreTeamsController : public TeamsController, public IAccountFollower
{
public:
    using Document = std::shared_ptr<::TeamDocument>;

    FirestoreTeamsController(
        TeamsRemoteConfig& config, FirestoreProvider& account, TeamPlayer& player, TeamsPlayerSettings& settings,
        DailySessionCounterService& sessions, SyncController& sync, AppAnalytics& analytics,
        const LocalizationUtils& texts, const BuildSettings& build);
    ~FirestoreTeamsController() override { Retire(); }

    Event<bool> OnTeamStatusChangedEvent;
    // With null when the subscription ends.
    Event<const ::TeamDocument*> OnTeamDocumentChangedEvent;

    bool HasTeam() const { return _document != nullptr; }
    // The device knows of a team that could not be read yet: Sync has to be tried again.
    bool IsTeamUnread() const;
    const std::string& Name() const { return _name; }
    // Null without a team.
    const ::TeamDocument* TeamDocument() const { return _document.get(); }
    std::string CurrentMemberId() const;
    // Both are an error without a team.
    const ::TeamDocument& Team() const;
    // What only the leader may do ends with his leading, which others can change at any time.
    bool IsLeader() const { return HasTeam() && Team().IsLedBy(CurrentMemberId()); }
    const TeamMember& CurrentTeamMember() const { return Team().Members.At(CurrentMemberId()); }
    DateTime Now() const;
    int PlayerLevel() const;

    // Reads his team.
    Task<> FollowAccount() override;
    Task<bool> LeaveAccount() override;
    // These two fail when the cloud does not answer. A team that does not exist is null.
    Task<> Sync(std::string teamName);
    Task<Document> GetTeamByName(std::string teamName);

    // Takes the price, too.
    Task<bool> Create(std::string teamName, TeamInfo teamInfo, int price);
    Task<bool> EditTeam(TeamInfo teamInfo);
    Task<bool> Join(std::string teamName);
    Task<bool> Leave();
    Task<bool> Kick(std::string memberId);
    Task<bool> AddChatMessage(TeamChatMessageType type, std::string message);
    Task<bool> DoHelp(std::string messageId);
    Task<bool> WithdrawHelp(std::string messageId);

    TeamFailure LastFailure() const { return _lastFailure; }
    // Of the entry that the last operation has added, or tried to: without an answer it may turn up all the same.
    const std::string& LastChatKey() const { return _lastChatKey; }

private:
    using Operation = std::function<TeamFailure(::TeamDocument&, const TeamActor&)>;

    Document Bind(const std::string& teamName) const;
    bool Fail(TeamFailure failure);
    Task<bool> SaveDocument(Document document, Operation operation, bool needValidate);
    // The same under a note, and then what follows from it on the device.
    Task<bool> SaveNoted(TeamPendingAction action, Document document, Operation operation, bool needValidate);
    Task<> SettlePendingAction();
    void Settle(const Document& document);

    void Enter(const std::string& teamName, const Document& document);
    void Exit();
    void ForgetTeam();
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

    Document _document;
    Document _leftDocument;
    std::string _name;
    // For whom the document was subscribed.
    std::string _memberId;
    TeamFailure _lastFailure = TeamFailure::None;
    std::string _lastChatKey;
    // The last write has left the device, and no answer has come.
    bool _isLastWriteInDoubt = false;
    Task<> _settling = Task<>::From();
};
