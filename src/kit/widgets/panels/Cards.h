#pragma once

#include "kit/widgets/Shapes.h"

// Gold is the player's own place in a list, Violet an event, Ocean a league.
enum class CardKind
{
    Paper,
    Gold,
    Violet,
    Ocean,
};

// The ground that things stand on.
Image& AddCard(Node& parent, const Place& place, CardKind kind = CardKind::Paper);

// A card that points down at something; the middle of the pointer lies that far from the left.
Image& AddTip(Node& parent, const Place& place, float pointer);
// The same below something: it points up.
Image& AddTipBelow(Node& parent, const Place& place, float pointer);

// A white text on dark ground beside an icon: a short message.
Image& AddToast(Node& parent, const Place& place, std::string icon, Phrase phrase);

// The otter looks over the upper edge of a card, that far from its left one.
Node& AddPeekingOtter(Node& card, float left);
