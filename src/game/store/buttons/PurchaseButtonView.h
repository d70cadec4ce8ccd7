#pragma once

#include "game/store/buttons/ComponentStateSwitchers.h"

#include <string>

class Label;

// What a buy button says.
class IPurchaseButtonView
{
public:
    virtual ~IPurchaseButtonView() = default;

    // discountValue is the current price divided by the old one. Without an old price, it is 0 and the text is empty.
    virtual void SetPriceText(
        const std::string& currentPriceText, const std::string& oldPriceText, float discountValue) = 0;
    // How many of the required videos have been watched.
    virtual void SetRewardedProgress(int currentProgress, int maxProgress) = 0;
};

// Shows whether something can be bought right now. This only changes the look: the button can still be tapped, and then
// tells the player why not.
class IInteractableStateSwitcherView
{
public:
    virtual ~IInteractableStateSwitcherView() = default;

    virtual void OnSetupStateSwitcher() {}
    virtual void SwitchInteractable(bool isInteractable) = 0;
};

// Anything else that shows how many videos were watched for an offer.
class IRewardedPurchasingStateListener
{
public:
    virtual ~IRewardedPurchasingStateListener() = default;

    virtual void Setup(int maxValue) = 0;
    virtual void OnRewardedPurchasingStateChanged(int currentValue, int maxValue) = 0;
};

// The usual buy button: coral with the price, or violet with the number of videos watched so far.
class PurchaseButtonView : public Component, public IPurchaseButtonView, public IPurchasingComponentStateSwitcher
{
public:
    // The key of a text in which {0} stands for the price.
    void SetPriceFormat(std::string key) { _priceFormat = std::move(key); }
    // Shows the number of videos in this label instead of on the button. {0} in the text of the key stands for it.
    void SetProgressLabel(Label& label, std::string key = "");
    // How the number of videos is written: {0} have been watched, {1} are required.
    void SetRewardTextTemplate(std::string format) { _rewardTextTemplate = std::move(format); }

    void SetPriceText(const std::string& currentPriceText, const std::string& oldPriceText, float) override;
    void SetRewardedProgress(int currentProgress, int maxProgress) override;
    void SwitchMode(bool isRewarded) override;

private:
    std::string _priceFormat;
    Ref<Label> _rewardedVideoProgressText;
    std::string _progressFormat;
    std::string _rewardTextTemplate = "{0}/{1}";
};

// The button of its node looks switched off.
class PurchaseButtonStateSwitcher : public Component, public IInteractableStateSwitcherView
{
public:
    void SwitchInteractable(bool isInteractable) override;
};
