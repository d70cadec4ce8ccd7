#pragma once

#include "kit/widgets/Caption.h"
#include "kit/widgets/Shapes.h"

class TimerView;

// White is for prices and times, Kelp for what the player has, Violet for what is free.
enum class ChipKind
{
    White,
    Kelp,
    Violet,
    Sun,
};

// A small label, usually at the lower edge of a round button. Its width follows its text and icon.
class Chip : public Component
{
public:
    explicit Chip(Caption& caption) : _caption(caption) {}

    Label& Text() const { return *_caption->Text(); }
    void SetText(Phrase phrase) { ::SetText(Text(), std::move(phrase)); }
    void SetIcon(std::string icon);
    void SetKind(ChipKind kind);
    // Makes the chip show the remaining time of a timer.
    TimerView& AddCountdown();

    void OnArrange() override;

private:
    Ref<Caption> _caption;
};

// The size of the place is ignored.
Chip& AddChip(Node& parent, Place place, ChipKind kind, Phrase phrase, std::string icon = "");
// How far a chip is below the middle of a round button.
constexpr float ChipBelowMiddle = 74;

// Fills a node with an icon and a time beside it, without a background. Returns the label for the time.
Label& AddTimeWithIcon(Node& line, std::string icon = "icons/clock");

// Adds a badge with a number or "!" at the upper right corner of a node. Returns its label.
Label& AddBadge(Node& node, Phrase phrase);
