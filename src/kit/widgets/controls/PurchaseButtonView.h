#pragma once

#include "kit/texts/Phrase.h"
#include "kit/widgets/controls/Buttons.h"

// What a button that sells something shows; it is added to the node of the button.
class PurchaseButtonView : public Component
{
public:
    void SetPriceText(Phrase price);
    // Some things are paid for by watching videos: how many were seen, of how many.
    void SetRewardedProgress(int currentProgress, int maxProgress);
    // Only the looks. It goes on answering taps, to say why nothing can be bought.
    void SwitchInteractable(bool isInteractable);
};
