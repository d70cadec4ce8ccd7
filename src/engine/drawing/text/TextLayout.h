#pragma once

#include "base/geometry/Color.h"
#include "base/geometry/Geometry.h"
#include "engine/drawing/text/FontWeight.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Fonts;

// How letters look; their colour comes from whoever draws them.
struct TextStyle
{
    FontWeight Weight = FontWeight::Bold;
    float Size = 40;
    // From line to line, in letter sizes.
    float LineSpacing = 1.3f;

    bool operator==(const TextStyle&) const = default;
};

enum class AlignX
{
    Left,
    Center,
    Right,
};

enum class AlignY
{
    Top,
    Middle,
    Bottom,
};

// What becomes of a text that is longer than its place. Only Ellipsis ever leaves something out.
enum class TextFit
{
    // Shrinks to 80 %, then wraps into lines of even length.
    Label,
    // Wraps at its full size; shrinks when it gets too high.
    Paragraph,
    // One line that ends in "…".
    Ellipsis,
    // One line as long as it likes.
    Free,
};

struct TextBox
{
    Rect Area;
    AlignX X = AlignX::Center;
    AlignY Y = AlignY::Middle;
    TextFit Fit = TextFit::Label;
    // For what players write: there are no marks, and a word that is longer than a line is broken.
    bool IsPlain = false;

    bool operator==(const TextBox&) const = default;
};

// A text in its place: which words stand where. It knows nothing of windows or pixels.
//
// "<color=#RRGGBB>" colours what follows, "<alpha=#00>" sets its opacity, so a hidden part keeps its width;
// "</color>" and "</alpha>" end it.
struct TextLayout
{
    struct Word
    {
        std::string Text;
        // Where its baseline begins.
        Vec2 Start;
        std::optional<Color> Tint;
        float Alpha = 1;
    };

    TextLayout() = default;
    TextLayout(Fonts& fonts, std::string_view text, const TextStyle& style, const TextBox& box);

    FontWeight Weight = FontWeight::Bold;
    // Of the letters, after shrinking.
    float Size = 0;
    // Where the whole text stands.
    Rect Area;
    std::vector<Word> Words;
};
