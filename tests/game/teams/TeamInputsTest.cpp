#include "app/journeys/JourneyWorld.h"
#include "engine/app/App.h"
#include "engine/controls/Button.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/teams/chat/ChatInputMessageCanvas.h"
#include "game/teams/form/NumberInputField.h"
#include "game/teams/form/TeamTextInputs.h"

#include <gtest/gtest.h>

namespace
{
// The inputs that check what is typed. No screen shows them yet, so no journey meets them.
class TeamInputsTest : public testing::Test
{
protected:
    TeamInputsTest()
    {
        Player.Start({});
        Player.Run(6);
    }

    Node& Root() { return Player.Game().CurrentStage()->Nodes.Root(); }

    void Enter(Node& around, const std::string& text)
    {
        auto* own = around.Find<InputField>();
        InputField& field = own ? *own : *around.FindInSubtree<InputField>();
        field.Focus();
        field.SetText(text);
        Player.Game().Keyboard().Finish(EditEnd::Enter);
        Player.Run(0.1);
    }

    JourneyWorld World;
    JourneyPlayer Player{World};
    Object Listener;
};
}

TEST_F(TeamInputsTest, TheOverlayHandsOnTrimmedLinesThatPassTheFilter)
{
    auto& canvas = Root().GetScene().Create<ChatInputMessageCanvas>(Root());
    std::vector<std::string> sent;
    for (const std::string& line : {std::string(" Ahoy "), std::string(), std::string("shit"), std::string(101, 'o')})
    {
        canvas.OnSetup({&Listener, [&sent](Object&, const std::string& text) { sent.push_back(text); }}, {});
        Player.RunFrame();
        Enter(canvas.GetNode(), line);
        EXPECT_FALSE(canvas.GetNode().IsActive());
    }
    EXPECT_EQ(sent, std::vector<std::string>{"Ahoy"});
}

TEST_F(TeamInputsTest, FieldsReportOnlyWhatIsWithinTheirBounds)
{
    std::string heard;
    auto& text = AddTextInput<ChatMessageInputField>(Root(), Place::Center({600, 100}), "");
    auto& level = NumberInputField::Build<TeamMinLevelNumberInput>(Root(), Place::Center({600, 100}), 10);
    Player.RunFrame();
    text.OnSetup("");
    text.OnValueChanged.Add(&Listener, [&heard](Object&, const std::string& value) { heard += value; });
    level.OnSetup(0, 0, 500);
    level.OnValueChanged.Add(&Listener, [&heard](Object&, int value) { heard += std::to_string(value); });
    for (const char* name : {"Ida", "Finja", "Bartholomew_the_Brave"})
        Enter(text.GetNode(), name);
    for (const char* number : {"500", "501"})
        Enter(level.GetNode(), number);
    EXPECT_EQ(heard, "Finja500");
    EXPECT_EQ(level.GetValidationResult().ErrorMessage, "Wrong level number");
}

TEST_F(TeamInputsTest, ASteppedNumberStaysWithinItsBounds)
{
    std::string heard;
    auto& level = NumberInputField::Build(Root(), Place::Center({600, 100}), 10);
    level.Setup(485, 0, 500);
    level.OnValueChanged.Add(&Listener, [&heard](Object&, int value) { heard += std::to_string(value) + " "; });
    for (const char* button : {"LessButton", "MoreButton", "MoreButton", "MoreButton"})
    {
        level.GetNode().FindNode(button)->Find<Button>()->Click();
        Player.Run(0.1);
    }
    EXPECT_EQ(heard, "475 485 495 ");
}

TEST_F(TeamInputsTest, ATypedNumberReplacesTheOldOne)
{
    auto& level = NumberInputField::Build(Root(), Place::Center({600, 100}), 10);
    level.GetNode().SetLayer(Layer::Reward, 100);
    level.Setup(0, 0, 500);
    Player.RunFrame();
    auto& field = *level.GetNode().FindInSubtree<InputField>();
    for (const int taps : {1, 2})
    {
        // Left of the number.
        for (int i = 0; i < taps; ++i)
            Player.Drag({field.GetNode().WorldCenter() - Vec2{100, 0}});
        Player.Game().Keyboard().Type("50");
        EXPECT_EQ(field.Text(), "50") << taps;
        field.Unfocus();
        Player.Run(1);
    }
}
