#pragma once

#include "base/events/Event.h"
#include "services/ads/HouseAdsStage.h"

class ForeignScreens;
class PointerInput;

// Puts the postcards of the local mediation on the screen.
class HouseAds : public Object, public IHouseAdsStage
{
public:
    HouseAds(ForeignScreens& screens, const PointerInput& pointer) : _screens(screens), _pointer(pointer) {}

    bool IsCovered() const override;
    Task<HouseShowEnd> ShowCard(HouseShow show) override;
    bool IsPlayerBusy() const override;
    void SetStrip(const std::string& card, Callback<> onClick) override;
    void ShowDebugger(std::vector<std::string> lines) override;

    // For the strip of the scene: its card, or an empty name.
    Event<std::string> OnStripChanged;
    void ClickStrip() { _onStripClick(); }

private:
    ForeignScreens& _screens;
    const PointerInput& _pointer;
    Callback<> _onStripClick;
};
