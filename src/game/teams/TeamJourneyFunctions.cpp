#include "game/teams/TeamJourneyFunctions.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/teams/chat/ChatMessageViews.h"
#include "game/teams/chat/ChatTeamPageController.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamsDialogController.h"
#include "game/teams/TeamsMainScreenButtonController.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
Task<bool> BeginOperation(FirestoreTeamsController& teams, const std::string& operation, const std::string& argument)
{
    if (operation == "found")
        return teams.Create(argument, {}, teams.Config().CreatingTeamPrice);
    if (operation == "edit")
        return teams.EditTeam({.Description = argument});
    if (operation == "join")
        return teams.Join(argument);
    if (operation == "leave")
        return teams.Leave();
    if (operation == "remove")
        return teams.Kick(argument);
    if (operation == "say")
        return teams.AddChatMessage(TeamChatMessageType::Message, argument);
    if (operation == "ask")
        return teams.AddChatMessage(TeamChatMessageType::HelpRequest, "");
    if (operation == "help")
        return teams.DoHelp(argument);
    if (operation == "collect")
        return teams.WithdrawHelp(argument);
    throw ArgumentError("a team cannot " + operation);
}
}

void AddTeamJourneyFunctions(JourneyFunctions& functions)
{
    // The entries on the open chat page, oldest first.
    functions.Add(
        "chat",
        [](DialogsManager& dialogs)
        {
            std::vector<Json> lines;
            if (const auto* dialog = dialogs.GetDialog<TeamsDialogController>())
                for (const auto* view : dialog->GetNode().FindAllInSubtree<ChatMessageViewBase>())
                {
                    Json& line = lines.emplace_back(Json::Object());
                    line.Set("kind", EnumName(TeamChatMessageType(view->Message().Type)));
                    line.Set("name", view->ShownName());
                    line.Set("text", view->ShownText());
                }
            return lines;
        });
    // The name of the team that the game follows; "" if there is none.
    functions.Add("team", [](FirestoreTeamsController& teams) { return teams.HasTeam() ? teams.Name() : ""; });
    // Starts an operation without its screen, and so without the checks there. The argument is a name, a text, a member
    // or the key of a chat entry.
    functions.Add(
        "teamDoes", [](FirestoreTeamsController& teams, std::string operation, std::string argument)
        { BeginOperation(teams, operation, argument); });
    functions.AddWayOut([](JourneyPlayer& player, TeamsMainScreenButtonController& button)
                        { return button.IsTutorialShowing() && (player.TryTap("TeamsButton"), true); });
}
