#pragma once

#include "game/rewards/screen/content/BaseRewardContentScreenView.h"

// A chest with the look that was passed to ShowScreen. By default it is a plain one, or the special one at the end of
// the row of chests.
class ChestRewardContentScreenView : public BaseRewardContentScreenView
{
public:
    static ChestRewardContentScreenView& Build(Node& parent) { return BuildAs<ChestRewardContentScreenView>(parent); }

    void PrepareCentralImage(const ChestLook& look) override;
    void UpdateCentralImageState(bool isOpen) override;

private:
    ChestLook _look = RewardConfig::CommonRewardConfig;
};

// A chest whose look depends on its id, see ChestLookOf.
class ChestFullSpriteContentScreenView : public BaseRewardContentScreenView
{
public:
    static ChestFullSpriteContentScreenView& Build(Node& parent)
    {
        return BuildAs<ChestFullSpriteContentScreenView>(parent);
    }

    void SetupContent(
        const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement) override;
    void UpdateCentralImageState(bool isOpen) override;

private:
    ChestLook _look = RewardConfig::CommonRewardConfig;
};

// The daily gift of the shop.
class ShopGiftContentScreenView : public ChestFullSpriteContentScreenView
{
public:
    static ShopGiftContentScreenView& Build(Node& parent) { return BuildAs<ShopGiftContentScreenView>(parent); }

    void SetupContent(
        const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement) override;
};

// The chest for winning a race.
class RegattaPrizeRewardContentScreenView : public ChestRewardContentScreenView
{
public:
    static RegattaPrizeRewardContentScreenView& Build(Node& parent)
    {
        return BuildAs<RegattaPrizeRewardContentScreenView>(parent);
    }

    void PrepareCentralImage(const ChestLook& look) override;
};
