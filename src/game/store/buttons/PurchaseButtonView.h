#pragma once

#include "game/store/buttons/ComponentStateSwitchers.h"

#include <string>

class Label;

// What a buy button says.
class IPurchaseButtonView
{
public:
    virtual ~IPurchaseButtonView() = default;

    // The discount is the part of the old price that is left to pay; 0 and an empty text without an old price.
    virtual void SetPriceText(
        const std::string& currentPriceText, const std::string& oldPriceText, float discountValue) = 0;
    // How many videos were watched, of how many.
    virtual void SetRewardedProgress(int currentProgress, int maxProgress) = 0;
};

// Shows whether something can be bought right now. Only the looks: the button goes on answering taps, to say why not.
class IInteractableStateSwitcherView
{
public:
    virtual ~IInteractableStateSwitcherView() = default;

    virtual void OnSetupStateSwitcher() {}
    virtual void SwitchInteractable(bool isInteractable) = 0;
};

// Whatever else shows how many videos were watched for an offer.
class IRewardedPurchasingStateListener
{
public:
    virtual ~IRewardedPurchasingStateListener() = default;

    virtual void Setup(int maxValue) = 0;
    virtual void OnRewardedPurchasingStateChanged(int currentValue, int maxValue) = 0;
};

// The usual buy button: coral with the price, or violet with the videos that are still to watch.
class PurchaseButtonView : public Component, public IPurchaseButtonView, public IPurchasingComponentStateSwitcher
{
public:
    // The key of a text that stands around the price, which is its {0}.
    void SetPriceFormat(std::string key) { _priceFormat = std::move(key); }
    // The videos are then counted in this label, and the button's own text stays. With a key, the count is its {0}.
    void SetProgressLabel(Label& label, std::string key = "");
    // {0} of {1} videos are watched.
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
