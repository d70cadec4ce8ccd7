#include "app/composition/DialogTemplates.h"
#include "app/journeys/JourneyWorld.h"
#include "engine/app/App.h"
#include "engine/journeys/checks/TextFaults.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/languages/LocalizationProvider.h"
#include "kit/texts/LocalizationController.h"

#include <gtest/gtest.h>

namespace
{
// Looks at every text that the game shows, in every language.
class WordsFitContentTest : public testing::TestWithParam<Vec2>
{
protected:
    void CheckTexts(const std::string& place)
    {
        auto& texts = Player.Game().Services().Get<LocalizationController>();
        const Language before = texts.GetActual();
        for (const Language language : Player.Game().Services().Get<LocalizationProvider>().GetLanguagesList())
        {
            texts.SetLanguage(language);
            Player.RunFrame();
            for (const std::string& fault : FindTextFaults(*Player.Game().CurrentStage()))
                ADD_FAILURE() << place + " in " + EnumName(language) + ": " + fault;
        }
        texts.SetLanguage(before);
        Player.RunFrame();
    }

    JourneyWorld World;
    JourneyPlayer Player{World};
};
}

TEST_P(WordsFitContentTest, InEveryLanguage)
{
    Player.Start({.Size = GetParam()});
    Player.Run(8);
    CheckTexts("the level");
    Player.Game().Pointer().PressBack();
    Player.Run(2);
    for (const char* tab : {"Aquariums", "Ruvuvovod", "Main"})
    {
        Player.Tap(std::string("NavBar/") + tab);
        Player.Run(1);
        CheckTexts(std::string("the page ") + tab);
    }
    // Otherwise the teams would open a second dialog.
    Player.Services().Get<TeamsPlayerSettings>().IsTeamsTutorialDialogShown = true;
    auto& dialogs = Player.Services().Get<DialogsManager>();
    for (const std::string& name : DialogNames())
    {
        OpenDialog(dialogs, name);
        Player.Run(1);
        ASSERT_EQ(dialogs.ActiveDialogs().size(), 1u) << name;
        CheckTexts(name);
        // Closed without its usual consequences, because some dialogs open another one afterwards.
        dialogs.CloseDialogImmediately(*dialogs.ActiveDialogs().front());
        Player.Run(1);
    }
}

INSTANTIATE_TEST_SUITE_P(
    Formats, WordsFitContentTest, testing::Values(Vec2{1080, 1920}, Vec2{1080, 2400}, Vec2{1440, 1920}));
