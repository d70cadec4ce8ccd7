#include "kit/widgets/controls/PurchaseButtonView.h"

#include "base/text/Format.h"
#include "engine/drawing/pictures/Image.h"
#include "kit/look/Colors.h"
#include "kit/widgets/controls/ButtonLook.h"

void PurchaseButtonView::SetPriceText(Phrase price)
{
    Find<ButtonLook>()->SetText(std::move(price));
}

void PurchaseButtonView::SetRewardedProgress(int currentProgress, int maxProgress)
{
    Find<ButtonLook>()->SetText(Format("{0}/{1}", currentProgress, maxProgress));
}

void PurchaseButtonView::SwitchInteractable(bool isInteractable)
{
    Find<Image>()->SetColor(isInteractable ? Colors::White : Colors::Grey);
}
