#include "engine/app/App.h"
#include "engine/drawing/Label.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/app/composition/DialogTemplates.h"
#include "game/app/PlayedWorld.h"
#include "game/dialogs/DialogsManager.h"
#include "game/texts/LocalizationController.h"
#include "game/texts/LocalizationProvider.h"

#include <gtest/gtest.h>

namespace
{
// Looks at everything that the game says, in every language.
class WordsFitTest : public testing::TestWithParam<Vec2>
{
protected:
    void Look(const std::string& place)
    {
        auto& texts = Player.Game().Services().Get<LocalizationController>();
        const Language before = texts.GetActual();
        for (const Language language : Player.Game().Services().Get<LocalizationProvider>().GetLanguagesList())
        {
            texts.SetLanguage(language);
            Player.RunFrame();
            for (Label* label : Player.Game().CurrentStage()->Nodes.Root().FindAllBelow<Label>())
                // A dialog that is still planned has the name of its class for a title.
                if (JourneyPlayer::IsVisible(label->GetNode()) && label->Text() != place)
                    Check(*label, place + " in " + EnumName(language));
        }
        texts.SetLanguage(before);
        Player.RunFrame();
    }

    PlayedWorld World;
    JourneyPlayer Player{World};

private:
    static void Check(Label& label, const std::string& place)
    {
        constexpr float smallestPart = 0.65f;
        const TextLayout& text = label.Layout();
        const Vec2 room = label.GetNode().Size();
        EXPECT_GE(text.Size, smallestPart * label.Style().Size) << place << " is hard to read: " << label.Text();
        EXPECT_LE(text.Area.Width, room.X + 1) << place << " is too wide: " << label.Text();
        // Letters without tails may stand in a low place.
        EXPECT_LE(text.Area.Height, room.Y + text.Size / 2) << place << " is too high: " << label.Text();
    }
};
}

TEST_P(WordsFitTest, InEveryLanguage)
{
    Player.Start({.Size = GetParam()});
    Player.Run(8);
    Look("the level");
    Player.Game().Pointer().PressBack();
    Player.Run(2);
    for (const char* tab : {"Aquariums", "Ruvuvovod", "Main"})
    {
        Player.Tap(std::string("NavBar/") + tab);
        Player.Run(1);
        Look(std::string("the page ") + tab);
    }
    auto& dialogs = Player.Services().Get<DialogsManager>();
    for (const std::string& name : DialogNames())
    {
        OpenDialog(dialogs, name);
        Player.Run(1);
        ASSERT_EQ(dialogs.ActiveDialogs().size(), 1u) << name;
        Look(name);
        dialogs.CloseDialog(*dialogs.ActiveDialogs().front());
        Player.Run(1);
    }
}

INSTANTIATE_TEST_SUITE_P(Formats, WordsFitTest, testing::Values(Vec2{1080, 1920}, Vec2{1080, 2400}, Vec2{1440, 1920}));
