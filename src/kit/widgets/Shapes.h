#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/shapes/ColorRect.h"
#include "engine/drawing/text/Label.h"
#include "kit/look/Colors.h"
#include "kit/look/TextStyles.h"
#include "kit/texts/LocalizedText.h"

#include <string>

// The basic parts of every screen: a node with a picture, a text or a plain colour. The node is named after its
// picture, its text or the key of its text; rename it if you need to find it by another name.
Image& AddImage(Node& parent, const Place& place, std::string picture, Color tint = Colors::White);
Label& AddLabel(
    Node& parent, const Place& place, const TextStyle& style, Phrase phrase = "", Color color = Colors::Ink,
    AlignX align = AlignX::Center);
// An explanation in sentences: it keeps its full size and takes as many lines as it needs.
Label& AddParagraph(Node& parent, const Place& place, Phrase phrase = "", Color color = Colors::Ink);
ColorRect& AddColorRect(Node& parent, const Place& place, Color color);
