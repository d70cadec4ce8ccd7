#pragma once

#include "game/teams/TeamOperations.h"

#include <functional>

class DialogsManager;
class FirestoreTeamsController;
class LocalizationUtils;

// What the screens of teams tell and ask. The name of a team may be anything, and stands there as typed.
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
    // What the screen did not offer in the first place, such as a second tap, passes in silence.
    void Tell(TeamFailure failure, const std::string& teamName = "");
    // The question goes with the team that the player has now, and with its own reason, if it has one.
    void Confirm(
        const std::string& key, const std::string& name, Callback<> onConfirm, Callback<> onShown = {},
        std::function<bool()> isDue = nullptr);
    void WarnOfRemoval();

private:
    void Warn(const std::string& titleKey, const std::string& messageKey, const std::string& name);

    DialogsManager& _dialogs;
    const FirestoreTeamsController& _teams;
    const LocalizationUtils& _texts;
};

// A stranger's name for the middle of one of our sentences, which it must not push out of its box.
std::string NameInSentence(std::string_view name);
