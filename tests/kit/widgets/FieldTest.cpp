#include "kit/widgets/controls/Field.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "kit/dialogs/DialogsFixture.h"
#include "kit/widgets/panels/List.h"

namespace
{
class FieldTest : public DialogsFixture
{
protected:
    InputField& Add(Node& parent, const Place& place)
    {
        InputField& field = AddField(parent, place, "");
        Player.RunFrame();
        return field;
    }

    // Presses "Left" or "Ctrl+Shift+Left".
    void Press(std::string_view key)
    {
        Player.Game().Keyboard().Edit(
            ParseEnum<EditKey>(key.substr(key.rfind('+') + 1)),
            {.IsByWord = key.find("Ctrl+") != key.npos, .IsSelecting = key.find("Shift+") != key.npos});
    }

    static FieldText& TextOf(const InputField& field) { return *field.GetNode().FindInSubtree<FieldText>(); }

    // Where the letter begins on the screen.
    static Vec2 PointOf(const InputField& field, size_t letter)
    {
        FieldText& text = TextOf(field);
        return text.GetNode().ToWorld() * text.Layout().Letters.at(letter);
    }

    // The text with "|" at the cursor and "^" at the other end of the selection.
    static std::string Look(const InputField& field)
    {
        std::u32string text = ToLetters(field.Text());
        const size_t anchor = TextOf(field).Anchor();
        const size_t cursor = TextOf(field).Cursor();
        text.insert(cursor, U"|");
        if (anchor != cursor)
            text.insert(anchor + (anchor > cursor), U"^");
        return FromLetters(text);
    }

    Node& Root() { return Player.Game().CurrentStage()->Nodes.Root(); }
};
}

TEST_F(FieldTest, KeysMoveSelectAndDelete)
{
    struct Case
    {
        const char* Text;
        const char* Keys;
        const char* Result;
    };
    InputField& field = Add(Root(), Place::Center({700, 300}));
    field.Focus();
    for (const Case& c : std::initializer_list<Case>{
             {"Helo", "Left", "Hel|o"},
             {"Helo", "Home Right Delete", "H|lo"},
             {"Player_5569", "Ctrl+Backspace", "|"},
             {"one, two", "Ctrl+Left", "one, |two"},
             {"one, two", "Ctrl+Left Ctrl+Left Ctrl+Right", "one|, two"},
             {"one two", "Shift+Left Ctrl+Shift+Left", "one |two^"},
             {"one two", "Ctrl+Shift+Left Backspace", "one |"},
             {"one two", "All Shift+Left", "^one tw|o"},
             {"one two", "All Left", "|one two"},
             {"one two", "All Ctrl+Left", "one |two"},
             {"one two", "Home Ctrl+Delete Left Backspace", "| two"},
             {"Zoe\u0308!", "Left Left", "Zo|e\u0308!"},
             {"Zoe\u0308", "Home End", "Zoe\u0308|"},
             {"🧂 и соль", "Ctrl+Left Left Backspace", "🧂 | соль"},
             {"a ❤️", "Ctrl+Left", "|a ❤️"},
             {"long\nlines", "Up", "long|\nlines"},
             {"\n\n  a", "Up Up Up Down", "\n|\n  a"},
             {"a\n\n", "Up Home Up End", "a|\n\n"},
             {"a\nbcd", "Home Shift+End", "a\n^bcd|"},
             {"a\nbcd", "Ctrl+Home Ctrl+Shift+End", "^a\nbcd|"},
         })
    {
        field.SetText("");
        field.SetText(c.Text);
        for (const std::string& key : Split(c.Keys, " "))
            Press(key);
        EXPECT_EQ(Look(field), c.Result) << c.Text << ": " << c.Keys;
    }
}

TEST_F(FieldTest, WhatIsTypedReplacesTheSelectionWithinTheLimit)
{
    InputField& field = Add(Root(), Place::Center({700, 104}));
    TextInput& keys = Player.Game().Keyboard();
    field.SetLimit(7);
    field.SetFilter([](char32_t letter) { return letter != U'!'; });
    field.AllowAnyLetter();
    field.SetText("one two");
    field.Focus();
    keys.Type("x");
    Press("Ctrl+Shift+Left");
    EXPECT_EQ(keys.Selection(), "two");
    keys.Type("!");
    EXPECT_EQ(Look(field), "one |two^");
    keys.Type("!🧂🧂");
    EXPECT_EQ(Look(field), "one 🧂|");
    // An emoji with three parts, which needs five places, is taken whole or not at all.
    field.SetText("one");
    keys.Type("👩‍🚀");
    EXPECT_EQ(Look(field), "one|");
    field.SetText("on");
    keys.Type("👩‍🚀");
    EXPECT_EQ(Look(field), "on👩‍🚀|");

    field.SetText("one 🧂");
    field.SetSecret(true);
    Press("Ctrl+Shift+Left");
    EXPECT_EQ(Look(field), "|one 🧂^") << "a secret tells where its words end";
    EXPECT_EQ(keys.Selection(), "");
}

TEST_F(FieldTest, AFingerPlacesTheCursorAndSelects)
{
    InputField& field = Add(Root(), Place::Center({700, 104}));
    field.SetText("one two three");
    Player.Drag({PointOf(field, 2)});
    EXPECT_TRUE(field.HasFocus());
    EXPECT_EQ(Look(field), "on|e two three");
    Player.Drag({PointOf(field, 5)});
    Player.Drag({PointOf(field, 5)});
    EXPECT_EQ(Look(field), "one ^two| three");
    Player.Run(1);
    Player.Drag({PointOf(field, 7)});
    Player.Run(1);
    Player.Drag({PointOf(field, 7)});
    EXPECT_EQ(Look(field), "one two| three") << "two slow taps are no double click";
    Player.Drag({PointOf(field, 9), PointOf(field, 1)});
    EXPECT_EQ(Look(field), "o|ne two t^hree");
    PressBack();
    EXPECT_EQ(Look(field), "o|ne two three");
}

TEST_F(FieldTest, ListsScrollUnderAFingerOnAFieldUntilThatIsTapped)
{
    ScrollView& pages = AddHorizontalList(Root(), Place::Center({700, 400}));
    ScrollView& list = AddList(pages.Content(), Place::Left({700, 400}));
    pages.Content().AddNode("Next", Place::Left({700, 400}));
    InputField& field = Add(list.Content(), Place::TopRow(104));
    Add(list.Content(), Place::TopRow(900));
    field.SetText("one two");
    const Vec2 start = PointOf(field, 7);
    Player.Drag({start, start + Vec2{0, 150}});
    EXPECT_LT(list.NormalizedPosition().Y, 1);
    list.SetVerticalPosition(1);
    Player.Run(0.1);
    Player.Drag({start, start - Vec2{150, 0}});
    EXPECT_GT(pages.NormalizedPosition().X, 0);
    pages.SetHorizontalPosition(0);
    EXPECT_FALSE(field.HasFocus());
    Player.Run(0.1);
    Player.Drag({start});
    Player.Drag({start, PointOf(field, 4)});
    EXPECT_EQ(Look(field), "one |two^");
    EXPECT_EQ(list.NormalizedPosition().Y, 1);
}

TEST_F(FieldTest, ALongTextIsScrolledToTheCursor)
{
    for (const float height : {104, 300})
    {
        InputField& field = Add(Root(), Place::Center({700, height}));
        FieldText& text = TextOf(field);
        std::string words;
        for (int i = 0; i < 60; ++i)
            words += "word ";
        field.SetText(words + std::string(1000, 'w'));
        field.Focus();
        for (const TextLayout::Word& part : text.Layout().Words)
            EXPECT_LT(part.Text.size(), 50u) << "a longer part takes minutes to measure, and has no room in a texture";
        // A tap on the corner finds the letter that is visible there.
        const auto firstVisible = [&]
        {
            return text.FindPlace(
                text.GetNode().ToWorld() * Vec2{text.GetNode().Area().X, text.GetNode().Area().Top()});
        };
        EXPECT_GT(firstVisible(), 100u);
        const size_t atEnd = firstVisible();
        Press("Left");
        EXPECT_EQ(firstVisible(), atEnd);
        Press("Ctrl+Home");
        EXPECT_EQ(firstVisible(), 0u);
        Press("Ctrl+End");
        EXPECT_EQ(firstVisible(), atEnd);
        field.Unfocus();
        EXPECT_EQ(firstVisible(), 0u) << "others read a text from its beginning";
    }
}
