#pragma once

#include "base/geometry/Color.h"
#include "engine/drawing/text/FontWeight.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Fonts;

// A piece of text that is never broken. Widths are given for letters of size 1.
struct TextPart
{
    std::string Text;
    float Width = 0;
    // The number of blanks before this part. A line may be broken there.
    int Blanks = 0;
    bool StartsLine = false;
    // A line may also be broken beside an emoji, and within a word that is too long for one line.
    bool MayStartLine = false;
    std::optional<Color> Tint;
    float Alpha = 1;
};

// Cuts a text at its blanks and line ends, and at tags such as "<color=#FF0000>" if it has any. While the text is being
// edited, parts without letters keep the place of blanks and line ends.
std::vector<TextPart> ReadTextParts(
    Fonts& fonts, FontWeight weight, std::string_view text, bool hasTags, bool isEdited);

// Cuts the words that are wider than the limit.
void BreakLongWords(std::vector<TextPart>& parts, Fonts& fonts, FontWeight weight, float limit);
