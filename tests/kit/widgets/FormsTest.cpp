#include "kit/dialogs/DialogsFixture.h"

#include "base/text/Split.h"
#include "engine/journeys/checks/TextFaults.h"
#include "kit/dialogs/ConfirmActionDialogController.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/forms/KeyboardStrip.h"

namespace
{
class FormsTest : public DialogsFixture
{
protected:
    Node& Root() { return Player.Game().CurrentStage()->Nodes.Root(); }
    TextInput& Keys() { return Player.Game().Keyboard(); }
};
}

TEST_F(FormsTest, OnlyYesConfirms)
{
    int count = 0;
    Open<ConfirmActionDialogController>().MySetup("Really?", [&] { ++count; });
    PressBack();
    Open<ConfirmActionDialogController>();
    Player.Tap("YesButton");
    Player.Run(1);
    EXPECT_EQ(count, 0);
    Open<ConfirmActionDialogController>().MySetup("Really?", [&] { ++count; });
    Player.Tap("YesButton");
    EXPECT_EQ(count, 1);
}

TEST_F(FormsTest, TheKeyboardSendsOrKeepsItsText)
{
    ISystemKeyboard& keyboard = Root().GetScene().Create<KeyboardStrip>(Root());
    Open<FirstDialog>().SetCloseOnBackgroundClick(false);
    keyboard.Open({.Text = "Ahoy", .Limit = 100, .IsMultiline = true});
    EXPECT_TRUE(keyboard.IsVisible());
    const float oneLine = keyboard.Height();
    Keys().Type("\n" + std::string(200, 'W'));
    Player.Run(0.1);
    EXPECT_GT(keyboard.Height(), oneLine);
    EXPECT_EQ(FindTextFaults(*Player.Game().CurrentStage()), std::vector<std::string>());
    Player.Tap("Keyboard/SendButton");
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Done);
    EXPECT_EQ(keyboard.Text().size(), 100u);

    keyboard.Open({.Text = "Later"});
    PressBack();
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Canceled);
    EXPECT_TRUE(IsOpen<FirstDialog>()) << "the key has only ended the typing";
    keyboard.Open({.Text = "Later"});
    Player.Drag({Vec2{0, 0}});
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Canceled);
    EXPECT_EQ(keyboard.Text(), "Later");
    EXPECT_EQ(keyboard.Height(), 0);

    keyboard.Open({.Text = std::string(20, 'W')});
    EXPECT_GT(keyboard.Height(), oneLine);
    Player.Game().SetWindowSize({1536, 2048});
    Player.Run(0.1);
    EXPECT_EQ(keyboard.Height(), oneLine) << "in a wider window, the text has a single line";
}

TEST_F(FormsTest, TextsOfOtherPlayersStayInTheirBoxAndColour)
{
    EXPECT_EQ(CleanUntrustedName(std::string("a\0b\u202E\nc\u0301\u0302\u0303", 14)), "ab c\u0301\u0302");
    EXPECT_EQ(CleanUntrustedText("a" + std::string(200, '\n') + "b"), "a\n\n\n\n\n b");

    Label& label = AddLabel(Root(), Place::Center({}), Style::Body);
    Player.Run(0.1);
    for (const std::string& text :
         {std::string("<alpha=#00>{0} <color=#FF0000>x"), std::string("Level.Title"), std::string(200, 'W'),
          "ok " + std::string(90, 'i') + "AVAVAVAVAVAVAVAVAVAVAVAVAVAVAVAVAVAVAV 😀 end",
          Replace(std::string(20, '.'), ".", "👩‍🚀❤️🏴󠁧󠁢󠁥󠁮󠁧󠁿") + std::string(90, 'W')})
    {
        SetUntrustedText(label, text);
        const Vec2 size = label.PreferredSize(600);
        EXPECT_LE(size.X, 600.5f) << text;
        label.GetNode().SetSize(size);
        EXPECT_EQ(label.Layout().Size, Style::Body.Size) << text;
        std::string shown;
        for (const TextLayout::Word& word : label.Layout().Words)
            shown += word.Tint || word.Alpha < 1 ? "?" : word.Text;
        std::string letters = text;
        std::erase(letters, ' ');
        EXPECT_EQ(shown, letters);
    }
}
