#pragma once

#include "engine/controls/Button.h"
#include "kit/widgets/Shapes.h"

// Shows how much of something the player has. Its width follows the number; the edge at which it is placed does not
// move.
class Counter : public Component
{
public:
    // The plus button lets the player buy more. Pass null for goods that are not sold.
    Counter(Image& icon, Label& number, Button* plus) : _icon(icon), _number(number), _plus(plus) {}

    void SetText(std::string text);
    // Writes the number in groups of three digits, as is usual in the player's language.
    void SetNumber(int64_t number);
    // The target of flying coins and other goods.
    Image& Icon() const { return *_icon; }
    Label& Number() const { return *_number; }
    Button* Plus() const { return _plus.Get(); }

    void OnArrange() override;

private:
    Ref<Image> _icon;
    Ref<Label> _number;
    Ref<Button> _plus;
};

// The size of the place is ignored.
Counter& AddCounter(Node& parent, Place place, std::string icon, std::string text = "", bool hasPlusButton = false);
