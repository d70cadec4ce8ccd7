#include "app/developer/cheats/CheatPages.h"

#include "game/tournament/TournamentController.h"

class TournamentStartParametersCheatView : public CheatsView<TournamentPlayerSettings>
{
public:
    void Initialize() override
    {
        _league = Rows().EnumChoice("League", "League", LeagueType::Bronze);
        _week = Rows().Field(
            "Week", "Week id",
            [this](InputField& field)
            {
                Use<TournamentPlayerSettings>().LeagueLast = _league->Value();
                Use<TournamentPlayerSettings>().CurrentWeek = field.Text();
            });
    }

    void Setup() override
    {
        _league->SetValue(Use<TournamentPlayerSettings>().LeagueLast);
        _week->SetText(Use<TournamentPlayerSettings>().CurrentWeek);
    }

private:
    Ref<Dropdown> _league;
    Ref<InputField> _week;
};

class TournamentBaseNameCheatView : public CheatsView<RealtimeDatabaseConsts>
{
public:
    void Initialize() override { _name = Rows().Value("Root", "Root node"); }
    void Setup() override { SetText(*_name, Use<RealtimeDatabaseConsts>().GetRootNodeName()); }

private:
    Ref<Label> _name;
};

class TournamentRaitingCheatsView : public CheatsView<TournamentController>
{
public:
    void Initialize() override
    {
        _score = Rows().Field(
            "Score", "The player's points",
            [this](InputField& field)
            {
                const std::optional<int> score = CheatInput::Integer(field.Text());
                if (score && Use<TournamentController>().IsUserConnected())
                    Use<TournamentController>().SetUserScore(*score);
                else
                    PlayErrorAnimation(field);
            });
    }

    void Setup() override
    {
        const auto& tournament = Use<TournamentController>();
        _score->SetText(std::to_string(tournament.IsUserConnected() ? tournament.UserScore() : 0));
    }

private:
    Ref<InputField> _score;
};

// Changes the tournament's week for all players. Only a server in test mode allows that; a refusal is logged.
class TournamentWeekCheatsView
    : public CheatsView<RealtimeDatabaseProvider, RealtimeDatabaseConsts, TournamentController>
{
public:
    void Initialize() override
    {
        _offset = Rows().Integer(
            "Offset", "Hours ahead", {.Min = INT_MIN / 3600, .Max = INT_MAX / 3600},
            [this](int hours) { ApplyDateOffset(hours); });
        _apply = _offset->GetNode().Parent()->FindInSubtree<Button>();
        _finish = Rows().Action("Finish", "The running week", "Finish", [this] { FinishWeek(); });
        _restore = Rows().Action("Restore", "The finished week", "Restore", [this] { RestoreWeek(); });
        Use<TournamentController>().OnStateChangedEvent.Add(this, &TournamentWeekCheatsView::RefreshButtons);
    }

    void Setup() override
    {
        _apply->SetInteractable(Connection().IsSettingsConnected);
        if (Connection().IsSettingsConnected)
            _offset->SetText(std::to_string(Settings().Test_DateOffsetHours));
        RefreshButtons();
    }

private:
    const TournamentConnection& Connection() const { return Use<TournamentController>().Connection(); }
    const RealtimeDatabaseConsts& Paths() const { return Use<RealtimeDatabaseConsts>(); }

    const TournamentSettingsSnapshot& Settings() const
    {
        if (!Connection().IsSettingsConnected)
            throw InvalidState("the tournament is not connected");
        return Connection().Settings->Snapshot.value();
    }

    Task<> Write(std::string path, Json value)
    {
        CloudTree* database = Use<RealtimeDatabaseProvider>().Database();
        if (!database)
            throw InvalidState("the cloud cannot be used");
        co_await database->Set(std::move(path), std::move(value));
    }

    void RefreshButtons()
    {
        const TournamentStateType state = Use<TournamentController>().State();
        _finish->SetInteractable(state == TournamentStateType::Active);
        _restore->SetInteractable(state == TournamentStateType::Finished || state == TournamentStateType::ComingSoon);
    }

    Task<> ApplyDateOffset(int hours)
    {
        _apply->SetInteractable(false);
        co_await Write(Paths().GetSettingsTestDateOffsetNode(), hours);
        _apply->SetInteractable(true);
    }

    Task<> FinishWeek()
    {
        _finish->SetInteractable(false);
        co_await Write(Paths().GetWeekIsFinishedNodePath(Settings().CurrentWeekId), true);
        RefreshButtons();
    }

    Task<> RestoreWeek()
    {
        _restore->SetInteractable(false);
        const std::string week = Settings().CurrentWeekId;
        // A player who joined after the week had ended has no record in it.
        const std::string user = Connection().IsUserConnected ? Connection().UserProvider->UserId : "";
        co_await Write(Paths().GetWeekIsFinishedNodePath(week), false);
        if (!user.empty())
            co_await Write(Paths().GetUserNodePath(week, user) + "/IsCompleted", false);
        RefreshButtons();
    }

    Ref<InputField> _offset;
    Ref<Button> _apply;
    Ref<Button> _finish;
    Ref<Button> _restore;
};

void AddTournamentCheats(CheatDialogPage& page)
{
    page.AddView<TournamentStartParametersCheatView>("Where the player starts");
    page.AddView<TournamentBaseNameCheatView>("Database");
    page.AddView<TournamentRaitingCheatsView>("Score");
    page.AddView<TournamentWeekCheatsView>("Week, on a server in test mode");
}
