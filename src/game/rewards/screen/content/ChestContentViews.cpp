#include "game/rewards/screen/content/ChestContentViews.h"

#include "engine/drawing/pictures/Image.h"
#include "kit/texts/Phrase.h"

void ChestRewardContentScreenView::PrepareCentralImage(const ChestLook& look)
{
    BaseRewardContentScreenView::PrepareCentralImage(look);
    _look = look;
    UpdateCentralImageState(false);
}

void ChestRewardContentScreenView::UpdateCentralImageState(bool isOpen)
{
    CentralImage().SetPicture(_look.Picture(isOpen));
}

void ChestFullSpriteContentScreenView::SetupContent(
    const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement)
{
    BaseRewardContentScreenView::SetupContent(chest, std::move(onRewardClick), rewardedPlacement);
    _look = ChestLookOf(chest.ChestId());
}

void ChestFullSpriteContentScreenView::UpdateCentralImageState(bool isOpen)
{
    CentralImage().SetPicture(_look.Picture(isOpen));
}

void ShopGiftContentScreenView::SetupContent(
    const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement)
{
    ChestFullSpriteContentScreenView::SetupContent(chest, std::move(onRewardClick), rewardedPlacement);
    SetTitle("Reward.Title.Gift");
}

void RegattaPrizeRewardContentScreenView::PrepareCentralImage(const ChestLook& look)
{
    ChestRewardContentScreenView::PrepareCentralImage(look);
    SetTitle("Reward.Title.Prize");
}
