#pragma once

#include "game/teams/TeamOperations.h"

#include <functional>

class DialogsManager;
class FirestoreTeamsController;
class LocalizationUtils;

// The messages and questions of the teams' screens. A team's name may contain anything, and is shown as plain text.
class TeamNotices : public Object
{
public:
    TeamNotices(DialogsManager& dialogs, const FirestoreTeamsController& teams, const LocalizationUtils& texts)
        : _dialogs(dialogs),
          _teams(teams),
          _texts(texts)
    {
    }

    void Toast(const std::string& key, int number = 0);
    // Shows nothing for NotAllowed: the screen did not offer that action, so it was something like a second tap.
    void ShowFailure(TeamFailure failure, const std::string& teamName = "");
    // The question closes when the player leaves the current team, or when stayCondition returns false.
    void Confirm(
        const std::string& key, const std::string& name, Callback<> onConfirm, Callback<> onShown = {},
        std::function<bool()> stayCondition = nullptr);
    void WarnOfRemoval();

private:
    void Warn(const std::string& titleKey, const std::string& messageKey, const std::string& name);

    DialogsManager& _dialogs;
    const FirestoreTeamsController& _teams;
    const LocalizationUtils& _texts;
};

// Cleans and shortens a name that another player wrote, so that a sentence with it still fits into its box.
std::string NameInSentence(std::string_view name);
