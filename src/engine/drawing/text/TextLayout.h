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
    // The distance from line to line, as a multiple of the letter size.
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

// What happens to a text that is too long for its area. Only Ellipsis leaves anything out.
enum class TextFit
{
    // Shrinks to 80 %, then wraps into lines of even length.
    Label,
    // Wraps at its full size; shrinks when it gets too high.
    Paragraph,
    // One line that ends in "…".
    Ellipsis,
    // Neither shrinks nor wraps.
    Free,
    // For input fields, in one line or in lines that wrap at their full size. Each blank and line end counts, also at
    // the ends of the text, and the layout tells where the letters stand.
    EditedLine,
    EditedLines,
};

struct TextBox
{
    Rect Area;
    AlignX X = AlignX::Center;
    AlignY Y = AlignY::Middle;
    TextFit Fit = TextFit::Label;
    // For texts that players write: tags are shown as they are, and a word longer than a line is broken.
    bool IsPlain = false;

    bool operator==(const TextBox&) const = default;
};

// A text after layout: the place of each word, in canvas units.
//
// Texts can contain tags: "<color=#RRGGBB>" colours what follows and "<alpha=#00>" sets its opacity, so that a hidden
// part keeps its width. "</color>" and "</alpha>" end them.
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
    // The size of the letters, after shrinking.
    float Size = 0;
    // The area of the whole text.
    Rect Area;
    std::vector<Word> Words;
    // Only for a text that is being edited: the left edge of each letter, at half the height of its line, and where the
    // next one would stand.
    std::vector<Vec2> Letters;
};
