#pragma once

#include "base/events/Event.h"
#include "services/ads/HouseAdsPresenter.h"

class Container;

// Puts the postcards of the local mediation on the screen.
class HouseAds : public Object, public IHouseAdsPresenter
{
public:
    // Looks up screens and pointer only when it needs them, because the mediation also runs where nothing is shown.
    explicit HouseAds(Container& services) : _services(services) {}

    bool IsCovered() const override;
    Task<HouseAdResult> ShowCard(HouseAdRequest request) override;
    bool IsScreenTouched() const override;
    void SetBannerCard(const std::string& card, Callback<> onClick) override;
    void ShowDebugger(std::vector<std::string> lines) override;

    // Tells the banner in the scene which card to show; an empty name hides the banner.
    Event<std::string> OnBannerCardChanged;
    void ClickBanner() { _onBannerClick(); }

private:
    Container& _services;
    Callback<> _onBannerClick;
};
