#include "game/store/shop/items/StoreItemView.h"

#include "engine/controls/Button.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float RowTextStart = 176;
constexpr float RowTextEnd = 280;
}

void StoreItemView::OnReset()
{
    _onBuyCallback = nullptr;
    _isInputLocked = false;
}

void StoreItemView::SetBuyButton(Button& button)
{
    button.OnClick.Add(this, &StoreItemView::OnBuyClick);
}

void StoreItemView::OnBuyClick()
{
    if (!_isInputLocked)
        _onBuyCallback();
}

void StoreRowView::LayOut()
{
    Node& node = GetNode();
    AddCard(node, Place::Fill());
    _icon = AddImage(node, Place::Box(28, 12, 112, 112), "");
    _icon->SetKeepsProportions(true);
    _title = AddLabel(node, Place::Fill(), Style::OfferTitle, "", Colors::Ink, AlignX::Left);
    _title->GetNode().SetName("Title");
    _secondLine = AddLabel(node, Place::Fill(), Style::SecondLine, "", Colors::InkSoft, AlignX::Left);
    _secondLine->GetNode().SetName("SecondLine");
    _noAdsBar = AddImage(node, Place::TopRight({88, 88}, RowTextEnd, 24), "icons/no-ads").GetNode();
    _noAdsBar->SetActive(false);
    SetTextEnd(RowTextEnd);
}

void StoreRowView::Show(std::string picture, Phrase title, Phrase secondLine)
{
    _icon->SetPicture(std::move(picture));
    SetText(*_title, std::move(title));
    SetText(*_secondLine, std::move(secondLine));
}

void StoreRowView::ShowNoAdsOf(const IPurchasingInfoProxy& offer)
{
    const bool hasNoAds = offer.AmountOf(ContainerItemType::DisableAds) == 1;
    _noAdsBar->SetActive(hasNoAds);
    SetTextEnd(RowTextEnd + (hasNoAds ? _noAdsBar->Size().X : 0));
}

void StoreRowView::SetTextEnd(float right)
{
    _title->GetNode().SetPlace(Place::TopRow(56, 18, RowTextStart, right));
    _secondLine->GetNode().SetPlace(Place::TopRow(48, 74, RowTextStart, right));
}
