#include "game/store/promotions/dialogs/BaseSaleDialogView.h"

#include "game/store/goods/PriceTags.h"
#include "game/store/promotions/PromotionsViewHelper.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

void BaseSaleDialogView::UpdateView(const IPromotionDialogViewConfigProvider& config)
{
    const OfferViewData view = config.GetView(Texts());
    const bool hasTitle = view.Has(PromotionsViewHelper::TitleKey);
    SetText(
        GetNode().FindInSubtree<DialogPanel>()->Title(),
        hasTitle ? Phrase(view.Get(PromotionsViewHelper::TitleKey)) : Phrase("Promotion.Special"));
}

void PromotionDialogFooterInfoView::Setup(int)
{
    SetText(*Find<Label>(), "Promotion.Footer.Limited");
}

void PromotionDialogFooterInfoView::OnRewardedPurchasingStateChanged(int currentValue, int maxValue)
{
    GetNode().SetActive(currentValue < maxValue);
    if (currentValue > 0 && _losesVideos)
        SetText(*Find<Label>(), "Promotion.Footer.CloseWarning");
}

PromotionPrice AddPromotionPrice(Node& column, bool losesVideos)
{
    column.AddNode("Gap", Place::Center({}));
    OldPriceView& oldPrice = AddOldPrice(column, Place::Center({400, 48}), Style::RowLabel, Colors::InkSoft);
    PurchaseButtonController& button = AddPurchaseButton(column, Place::Center({600, 152}), {.Text = Style::Title});
    Node& footer =
        AddLabel(column, Place::Center({OfferColumnWidth, 92}), Style::SecondLine, "", Colors::InkSoft).GetNode();
    footer.SetName("Footer");
    button.SetPanes(nullptr, footer);
    button.AddRewardedStateListener(&footer.Add<PromotionDialogFooterInfoView>(losesVideos));
    return {oldPrice, button};
}
