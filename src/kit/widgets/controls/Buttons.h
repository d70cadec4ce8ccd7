#pragma once

#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/Shapes.h"

#include <optional>

enum class AudioName : int;

// Coral is for the one main action of a screen, Ocean for secondary ones, Kelp for collecting, Violet for videos, and
// Paper for everything less important.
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
    // The name of the node. Without it the text or its key is the name.
    std::string Name;
    // Shown to the left of the text: a glyph in the colour of the text, or a coloured icon.
    std::string Picture;
    // Both follow the height of the button if they are not set.
    std::optional<float> PictureSize;
    std::optional<TextStyle> Text;
    // The sound of a tap. If it is not set, it depends on the kind of the button.
    std::optional<AudioName> Sound;
};

// Adds a button with a text, a picture or both.
Button& AddButton(Node& parent, const Place& place, ButtonKind kind, Phrase phrase, const ButtonOptions& options = {});
void SetButtonKind(Button& button, ButtonKind kind);

// Adds a square paper button with a glyph. It is 112 high in headers and 104 in dialogs; glyphSize applies to a height
// of 112.
Button& AddIconButton(
    Node& parent, const Place& place, std::string glyph, Color color = Colors::Ink, float glyphSize = 60);
// Adds the button that leads back, in the corner where every screen has it.
Button& AddBackButton(Node& parent, std::string name = "BackButton");
// Adds a round button, as for helpers and at the sides of a screen. It is grey while it is disabled.
Button& AddRoundButton(Node& parent, const Place& place, std::string picture, Color color = Colors::White);
