#pragma once

#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/Shapes.h"

#include <optional>

enum class AudioName : int;

// Coral is the one main action of a screen, Ocean the second; Kelp collects, Violet shows a video, Paper is quiet.
enum class ButtonKind
{
    Coral,
    Ocean,
    Kelp,
    Violet,
    Paper,
};
using enum ButtonKind;

struct ButtonOptions
{
    // Stands left of the text: a glyph in the colour of the text or a coloured icon.
    std::string Picture;
    // Both follow the height of the button if they are not set.
    std::optional<float> PictureSize;
    std::optional<TextStyle> Text;
    // What a tap sounds like; the kind of the button tells it if it is not set.
    std::optional<AudioName> Sound;
};

// A button with a text, a picture or both. Its node has the text or its key as its name.
Button& AddButton(Node& parent, const Place& place, ButtonKind kind, Phrase phrase, const ButtonOptions& options = {});
void SetButtonKind(Button& button, ButtonKind kind);

// The square paper button with a glyph: 112 in headers, 104 in dialogs. The size of the glyph is that on 112.
Button& AddIconButton(
    Node& parent, const Place& place, std::string glyph, Color color = Colors::Ink, float glyphSize = 60);
// The round one of helpers and side buttons; switched off it is grey.
Button& AddRoundButton(Node& parent, const Place& place, std::string picture, Color color = Colors::White);
