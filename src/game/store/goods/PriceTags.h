#pragma once

#include "engine/drawing/text/Label.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/look/Colors.h"
#include "kit/texts/Phrase.h"

class EconomySettings;

// The old price of an offer, crossed out. Hidden if there is none, and updated when the store sends its prices.
class OldPriceView : public Component
{
public:
    explicit OldPriceView(Node& line) : _line(line) {}

    void Construct();

    void Show(const IPurchasingInfoProxy& offer);

private:
    void UpdatePrices();

    Ref<Node> _line;
    Service<EconomySettings> _economy;
    std::string _productId;
};

OldPriceView& AddOldPrice(Node& parent, const Place& place, const TextStyle& style, Color color);

// A word or a number that is stuck on an offer at a slant.
class StickerView : public Component
{
public:
    explicit StickerView(Label& text) : _text(text) {}

    // Hidden if the picture is empty.
    void Show(const std::string& picture, Phrase text);
    // Uses the usual picture; hidden if the text is empty.
    void Show(Phrase text);

private:
    Ref<Label> _text;
};

StickerView& AddSticker(Node& parent, const Place& place);
