#pragma once

#include "base/tasks/CompletionSource.h"
#include "FrameFixture.h"
#include "services/ads/LocalMediation.h"
#include "services/device/Device.h"

// The local mediation with a presenter that shows nothing: a card stays open until the test closes it.
class MediationFixture : public FrameFixture
{
protected:
    struct BlindPresenter : IHouseAdsPresenter
    {
        bool IsCovered() const override { return Card.has_value(); }
        Task<HouseAdResult> ShowCard(HouseAdRequest) override { return Card.emplace().GetTask(); }
        bool IsScreenTouched() const override { return IsFingerDown; }
        void SetBannerCard(const std::string& card, Callback<>) override { BannerCard = card; }
        void ShowDebugger(std::vector<std::string>) override {}

        void Close(HouseAdResult end) { std::exchange(Card, std::nullopt)->SetResult(end); }

        std::optional<CompletionSource<HouseAdResult>> Card;
        std::string BannerCard;
        bool IsFingerDown = false;
    };

    static constexpr const char* VideoUnit = "00000000000000b1";
    static constexpr const char* BannerUnit = "00000000000000c1";

    void Run(double seconds)
    {
        for (; seconds > 0.01; seconds -= 0.05)
        {
            Step(0.05);
            Mediation.Tick();
        }
    }

    MediationSwitches Switches;
    BlindPresenter Presenter;
    Device Hardware;
    LocalMediation Mediation{Switches, Presenter, Time, Hardware, nullptr, nullptr};
};
