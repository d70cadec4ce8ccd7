#pragma once

#include "base/events/Event.h"
#include "services/ads/HouseAdsStage.h"

class Container;

// Puts the postcards of the local mediation on the screen.
class HouseAds : public Object, public IHouseAdsStage
{
public:
    // Screen and finger are looked for when they are needed: the mediation is also there where nothing is shown.
    explicit HouseAds(Container& services) : _services(services) {}

    bool IsCovered() const override;
    Task<HouseShowEnd> ShowCard(HouseShow show) override;
    bool IsPlayerBusy() const override;
    void SetStrip(const std::string& card, Callback<> onClick) override;
    void ShowDebugger(std::vector<std::string> lines) override;

    // For the strip of the scene: its card, or an empty name.
    Event<std::string> OnStripChanged;
    void ClickStrip() { _onStripClick(); }

private:
    Container& _services;
    Callback<> _onStripClick;
};
