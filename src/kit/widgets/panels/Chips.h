#pragma once

#include "kit/widgets/Caption.h"
#include "kit/widgets/Shapes.h"

class TimerView;

// White shows a price or a time, Kelp what the player has, Violet what is free.
enum class ChipKind
{
    White,
    Kelp,
    Violet,
    Sun,
};

// A small note, mostly on the lower edge of a round button. It is as wide as its text and icon.
class Chip : public Component
{
public:
    explicit Chip(Caption& caption) : _caption(caption) {}

    Label& Text() const { return *_caption->Text(); }
    void SetText(Phrase phrase) { ::SetText(Text(), std::move(phrase)); }
    void SetIcon(std::string icon);
    void SetKind(ChipKind kind);
    // From now on its text is the time that a timer has left.
    TimerView& AddCountdown();

    void OnArrange() override;

private:
    Ref<Caption> _caption;
};

// The place needs no size.
Chip& AddChip(Node& parent, Place place, ChipKind kind, Phrase phrase, std::string icon = "");
// Where a chip lies on a round button.
constexpr float ChipBelowMiddle = 74;

// Fills a node with an icon and a time beside it, without a ground; answers the label for the time.
Label& AddTimeLine(Node& line, std::string icon = "icons/clock");

// A number or "!" over the upper right corner of a node.
Label& AddBadge(Node& node, Phrase phrase);
