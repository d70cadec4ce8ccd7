#pragma once

#include "base/events/Callback.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "game/store/buttons/PurchaseButtonView.h"
#include "game/store/offers/StoreBundleViewConfigProvider.h"
#include "kit/texts/Phrase.h"

class Button;

// Fills a row of the shop from its offer.
class StoreItemView : public Component
{
public:
    virtual void OnSetup() {}
    virtual void UpdateView(const IStoreBundleViewConfigProvider& /*offer*/) {}
    // Takes "no ads" out of what it shows, for a player who has that.
    virtual void HideNoAds() {}
    virtual void OnReset();

    // For a row whose button does not sell anything.
    void SetBuyButton(Button& button);
    void SetBuyAction(Callback<> action) { _onBuyCallback = std::move(action); }
    void LockInput(bool isLock) { _isInputLocked = isLock; }

protected:
    const LocalizationUtils& Texts() const { return *_texts; }

private:
    void OnBuyClick();

    Service<LocalizationUtils> _texts;
    Callback<> _onBuyCallback;
    bool _isInputLocked = false;
};

// The usual row: a picture, two lines of text, and room for a button.
class StoreRowView : public StoreItemView
{
public:
    static constexpr float Height = 144;
    static Place ButtonPlace() { return Place::TopRight({232, 104}, 32, 16); }

    void LayOut();
    Image& Icon() const { return *_icon; }

    void HideNoAds() override { _noAdsBar->SetActive(false); }

protected:
    void Show(std::string picture, Phrase title, Phrase secondLine);
    // Shows a small "no ads" icon beside the button if the offer includes that.
    void ShowNoAdsOf(const IPurchasingInfoProxy& offer);

private:
    // Sets the distance between the texts and the right edge.
    void SetTextEnd(float right);

    Ref<Image> _icon;
    Ref<Label> _title;
    Ref<Label> _secondLine;
    Ref<Node> _noAdsBar;
};

// Turns the whole row grey while its offer is unavailable.
class StoreItemInteractableStateSwitcherView : public Component, public IInteractableStateSwitcherView
{
public:
    void SwitchInteractable(bool isInteractable) override { GetNode().SetGrey(!isInteractable); }
};
