#include "game/account/AccountJourneyFunctions.h"

#include "engine/controls/InputField.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/SyncController.h"
#include "kit/player/PlayerSettings.h"

namespace
{
void PlayUntil(JourneyPlayer& player, const std::function<bool()>& isOver)
{
    for (int frame = 0; !isOver(); ++frame)
    {
        if (frame == 60 * JourneyPlayer::FramesPerSecond)
            throw InvalidState("the cloud save has not been switched within a minute");
        player.RunFrame();
    }
}

// Tries to create the account first, because a failed sign-in would count as a wrong pass phrase.
void AnswerSignInSheet(JourneyPlayer& player, const std::string& name, const std::string& phrase)
{
    const auto isClosed = [&] { return player.FindAll("SignInSheet").empty(); };
    player.Find("NameField").Find<InputField>()->SetText(name);
    player.Find("PhraseField").Find<InputField>()->SetText(phrase);
    for (const char* button : {"CreateAccountButton", "SignInButton", "CancelButton"})
    {
        player.Tap(std::string("SignInSheet/") + button);
        PlayUntil(player, [&] { return isClosed() || !player.FindAll("SignInSheet/Message").empty(); });
        if (isClosed())
            return;
    }
}

bool SwitchCloudSave(JourneyPlayer& player, const Json& name, const std::string& phrase)
{
    PlayUntil(player, [&] { return player.Services().TryGet<FirestoreSyncController>() != nullptr; });
    const bool status = name.IsText();
    const Task<bool> switching = player.Services().Get<FirestoreSyncController>().SetSavePlayerProgressStatus(status);
    PlayUntil(player, [&] { return switching.IsEnded() || !player.FindAll("SignInSheet").empty(); });
    if (!switching.IsEnded())
        AnswerSignInSheet(player, name.AsText(), phrase);
    PlayUntil(player, [&] { return switching.IsEnded(); });
    // The dialog requests a save as well. The short run gives the save, or the new anonymous user, time to arrive.
    if (status)
        player.Services().Get<SyncController>().SetFirestoreNeedToSave();
    player.Run(0.1);
    return switching.Result();
}
}

void AddAccountJourneyFunctions(JourneyFunctions& functions)
{
    // Switches saving on through the sign-in sheet, creating the account if necessary, or off if the name is false.
    // Waits, and returns whether it worked.
    functions.Add(
        "cloudSave", [](JourneyPlayer& player, Json name, std::optional<std::string> phrase)
        { return SwitchCloudSave(player, name, phrase.value_or("a played phrase")); });
    // Asks for a save, as the end of a level does.
    functions.Add("saveToCloud", [](SyncController& sync) { sync.SetFirestoreNeedToSave(); });
    // The number of main levels passed in this language, by default English.
    functions.Add(
        "levelsPassed", [](PlayerSettings& player, std::optional<std::string> locale)
        { return player.TotalLevelId.In(locale.value_or("en")).Get(); });
    functions.AddWayOut("SignInSheet/CancelButton");
}
