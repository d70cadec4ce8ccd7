#include "engine/drawing/text/TextLayout.h"

#include "engine/drawing/text/Fonts.h"
#include "engine/resources/ResourceFolder.h"

#include <gtest/gtest.h>

namespace
{
class TextLayoutTest : public testing::Test
{
protected:
    TextLayout Lay(std::string_view text, Vec2 room, TextFit fit, AlignX align = AlignX::Center)
    {
        return TextLayout(
            Letters, text, {FontWeight::Black, 50, 1.2f}, {{0, 0, room.X, room.Y}, align, AlignY::Middle, fit});
    }

    // Words of one line joined by "_", lines by "|".
    static std::string Lines(const TextLayout& layout)
    {
        std::string result;
        for (size_t i = 0; i < layout.Words.size(); ++i)
        {
            if (i)
                result += layout.Words[i].Start.Y == layout.Words[i - 1].Start.Y ? "_" : "|";
            result += layout.Words[i].Text;
        }
        return result;
    }

    Fonts Letters{ResourceFolder() / "fonts"};
};
}

TEST_F(TextLayoutTest, ALabelShrinksFirstAndThenWrapsIntoEvenLines)
{
    const std::string text = "Fortschritt vom Server wiederherstellen";
    const float full = Lay(text, {5000, 500}, TextFit::Label).Area.Width;

    const TextLayout shrunk = Lay(text, {full * 0.85f, 500}, TextFit::Label);
    EXPECT_EQ(Lines(shrunk), "Fortschritt_vom_Server_wiederherstellen");
    EXPECT_NEAR(shrunk.Size, 50 * 0.85f, 0.1f);

    // Nearly all of the text would fit into the first line, but lines of similar length look better.
    const TextLayout wrapped = Lay(text, {full * 0.75f, 500}, TextFit::Label);
    EXPECT_EQ(Lines(wrapped), "Fortschritt_vom_Server|wiederherstellen");
    EXPECT_FLOAT_EQ(wrapped.Size, 40);

    // A label is never cut off, whether it is a single long word or has room for one line only.
    const TextLayout narrow = Lay("Wiederherstellungsvorgang", {300, 500}, TextFit::Label);
    EXPECT_LE(narrow.Area.Width, 300.5f);
    EXPECT_EQ(Lines(narrow), "Wiederherstellungsvorgang");
    const TextLayout flat = Lay(text, {full * 0.5f, 60}, TextFit::Label);
    EXPECT_LE(flat.Area.Width, full * 0.5f + 1);
}

TEST_F(TextLayoutTest, AParagraphKeepsItsSizeWhileItHasRoom)
{
    const std::string text = "Монеты, ракушки и все ваши помощники полностью сохранятся.";
    const TextLayout roomy = Lay(text, {700, 400}, TextFit::Paragraph);
    EXPECT_FLOAT_EQ(roomy.Size, 50);
    EXPECT_LE(roomy.Area.Width, 700);
    EXPECT_LT(Lay(text, {700, 120}, TextFit::Paragraph).Size, 50);
    EXPECT_EQ(Lines(Lay("one\n\ntwo", {700, 400}, TextFit::Paragraph)), "one|two");
    EXPECT_FLOAT_EQ(Lay("one\n\ntwo", {700, 400}, TextFit::Paragraph).Area.Height, 180);
    // A dash is not left for the next line.
    const float width = Lay("one two", {700, 400}, TextFit::Paragraph).Area.Width + 1;
    EXPECT_EQ(Lines(Lay("one two — three", {width, 400}, TextFit::Paragraph)), "one|two —|three");
    // Nor is what follows an emoji, such as this full stop.
    const float narrow = Lay("one 👍", {700, 400}, TextFit::Paragraph).Area.Width + 1;
    EXPECT_EQ(Lines(Lay("one 👍. two", {narrow, 400}, TextFit::Paragraph)), "one|👍_.|two");
    // A Russian preposition stays with its noun, even if the lines would be more even without it.
    const float line = Lay("Корона у того, у кого", {700, 400}, TextFit::Paragraph).Area.Width + 1;
    const TextLayout crown = Lay("Корона у того, у кого их больше всех", {line, 400}, TextFit::Paragraph);
    EXPECT_EQ(Lines(crown), "Корона_у того,_у кого|их_больше_всех");
}

TEST_F(TextLayoutTest, LongNamesEndInAnEllipsis)
{
    const TextLayout layout = Lay("Переверзенцева Александра", {400, 80}, TextFit::Ellipsis);
    EXPECT_EQ(layout.Words.back().Text, "…");
    EXPECT_LE(layout.Area.Width, 400);
    EXPECT_GT(layout.Area.Width, 340);
    EXPECT_EQ(Lines(Lay("Ann", {400, 80}, TextFit::Ellipsis)), "Ann");
}

TEST_F(TextLayoutTest, MarksColourAndHideWithoutMovingAnything)
{
    const TextLayout marked =
        Lay("Wait.<alpha=#00>..</alpha> <color=#FF0000>now</color> 3 < 4", {900, 80}, TextFit::Label);
    const TextLayout plain = Lay("Wait... now 3 < 4", {900, 80}, TextFit::Label);
    EXPECT_NEAR(marked.Area.Width, plain.Area.Width, 1);
    EXPECT_EQ(Lines(marked), "Wait._.._now_3_<_4");
    EXPECT_EQ(marked.Words[1].Alpha, 0);
    EXPECT_EQ(marked.Words[2].Alpha, 1);
    EXPECT_EQ(marked.Words[2].Tint, Color::Hex(0xFF0000));
    EXPECT_FALSE(marked.Words[3].Tint);
}

TEST_F(TextLayoutTest, CapitalsStandInTheMiddleOfTheirPlace)
{
    const TextLayout layout = Lay("Play", {300, 100}, TextFit::Label, AlignX::Right);
    EXPECT_FLOAT_EQ(layout.Words[0].Start.Y, 50 - 0.35f * 50);
    EXPECT_FLOAT_EQ(layout.Words[0].Start.X, 300 - layout.Area.Width);
    EXPECT_TRUE(Lay("", {300, 100}, TextFit::Label).Words.empty());
}
