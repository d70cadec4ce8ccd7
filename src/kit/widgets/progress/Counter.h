#pragma once

#include "engine/controls/Button.h"
#include "kit/widgets/Shapes.h"

// How much of something the player has. Its width follows the number; the edge that its place names stays.
class Counter : public Component
{
public:
    // With the plus button more can be bought: only for goods that are sold.
    Counter(Image& icon, Label& number, Button* plus) : _icon(icon), _number(number), _plus(plus) {}

    void SetText(std::string text);
    // In groups of three digits, as the player's language writes them.
    void SetNumber(int64_t number);
    // Where flying coins and the like arrive.
    Image& Icon() const { return *_icon; }
    Label& Number() const { return *_number; }
    Button* Plus() const { return _plus.Get(); }

    void OnArrange() override;

private:
    Ref<Image> _icon;
    Ref<Label> _number;
    Ref<Button> _plus;
};

// The place needs no size.
Counter& AddCounter(Node& parent, Place place, std::string icon, std::string text = "", bool hasPlusButton = false);
