#pragma once

#include "engine/drawing/text/Label.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/look/Colors.h"
#include "kit/texts/Phrase.h"

class EconomySettings;

// What an offer used to cost, crossed out. It is only there for an offer with an old price, and follows the store.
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

    // It is not there without a picture.
    void Show(const std::string& picture, Phrase text);
    // The usual picture; it is not there without a text.
    void Show(Phrase text);

private:
    Ref<Label> _text;
};

StickerView& AddSticker(Node& parent, const Place& place);
