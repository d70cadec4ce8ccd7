#include "game/store/goods/PriceTags.h"

#include "game/store/offers/EconomySettings.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr const char* BlankSticker = "items/sticker";
}

OldPriceView& AddOldPrice(Node& parent, const Place& place, const TextStyle& style, Color color)
{
    Node& node = AddLabel(parent, place, style, "", color).GetNode();
    node.SetName("OldPrice");
    return node.Add<OldPriceView>(AddColorRect(node, Place::Center({0, 4}), color).GetNode());
}

void OldPriceView::Construct()
{
    _economy->OnPricesUpdetedEvent.Add(this, &OldPriceView::UpdatePrices);
}

void OldPriceView::Show(const IPurchasingInfoProxy& offer)
{
    const PaymentConfig* old = offer.TryGetPaymentConfig(PaymentConfigType::Old);
    _productId = old ? old->ConsoleId : "";
    GetNode().SetActive(old);
    UpdatePrices();
}

void OldPriceView::UpdatePrices()
{
    Label& label = *Find<Label>();
    label.SetText(_economy->GetPrice(_productId));
    _line->SetSize({std::min(label.PreferredSize().X + 8, GetNode().Size().X), _line->Size().Y});
}

StickerView& AddSticker(Node& parent, const Place& place)
{
    Node& node = AddImage(parent, place, BlankSticker).GetNode();
    node.SetName("Sticker");
    node.SetRotation(10);
    const float margin = place.SizeDelta.X * 0.09f;
    const TextStyle& style = place.SizeDelta.X > 160 ? Style::OfferTitle : Style::CardTitle;
    return node.Add<StickerView>(AddLabel(node, Place::Fill(margin, margin, margin, margin), style));
}

void StickerView::Show(const std::string& picture, Phrase text)
{
    // Only an operator's own picture may have its words in it. The usual one is nothing without a text.
    GetNode().SetActive(!picture.empty() && !(text.IsEmpty() && picture == BlankSticker));
    Find<Image>()->SetPicture(picture);
    SetText(*_text, std::move(text));
}

void StickerView::Show(Phrase text)
{
    Show(BlankSticker, std::move(text));
}
