#pragma once

#include "kit/widgets/Shapes.h"

// Gold marks the player's own place in a list, Violet an event, Ocean a league.
enum class CardKind
{
    Paper,
    Gold,
    Violet,
    Ocean,
};

// Adds a card as the background for other content.
Image& AddCard(Node& parent, const Place& place, CardKind kind = CardKind::Paper);

// Adds a card that points down at something. pointer is the distance from the left edge to the middle of the pointer.
Image& AddTip(Node& parent, const Place& place, float pointer);
// The same for a card that lies below something and points up at it.
Image& AddTipBelow(Node& parent, const Place& place, float pointer);

// Adds a short message: an icon with white text on a dark background.
Image& AddToast(Node& parent, const Place& place, std::string icon, Phrase phrase);

// Adds an otter that looks over the upper edge of a card. left is its distance from the left edge.
Node& AddPeekingOtter(Node& card, float left);
