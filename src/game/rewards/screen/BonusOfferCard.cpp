#include "game/rewards/screen/BonusOfferCard.h"

#include "base/math/Arithmetic.h"
#include "game/rewards/chests/IRewardProxy.h"
#include "game/store/buttons/PurchaseButtonController.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/panels/Cards.h"

#include <algorithm>

int RewardChestPurchaseButtonView::RoundDiscount(float discountValue)
{
    constexpr int step = 5;
    return step * RoundToInt(discountValue / step * 100);
}

void RewardChestPurchaseButtonView::SetPriceText(
    const std::string& currentPriceText, const std::string& oldPriceText, float discountValue)
{
    Find<PurchaseButtonView>()->SetPriceText(currentPriceText, oldPriceText, discountValue);
    if (_discountText && discountValue > 0)
        SetText(*_discountText, {"Reward.Bonus.Discount", RoundDiscount(discountValue)});
}

// The bonus always costs one video, so the button only says "Watch".
void RewardChestPurchaseButtonView::SetRewardedProgress(int currentProgress, int maxProgress)
{
    Find<PurchaseButtonView>()->SetRewardedProgress(currentProgress, maxProgress);
}

BonusOfferCard& BonusOfferCard::Build(Node& parent, const Place& place, bool showsDiscount)
{
    Node& card = AddCard(parent, place).GetNode();
    card.SetName("BonusOffer");
    auto& offer = card.Add<BonusOfferCard>();

    Node& tile = AddImage(card, Place::Box(32, 32, 144, 144), "panels/plain", Colors::TileEvent).GetNode();
    offer._icon = AddImage(tile, Place::Center({116, 116}), "");
    offer._title = AddLabel(card, Place::Box(204, 32, 404, 60), Style::Counter, "", Colors::Ink, AlignX::Left);
    offer._text = AddLabel(card, Place::Box(204, 92, 404, 84), Style::CardText, "", Colors::InkSoft, AlignX::Left);

    offer._buyButton = AddPurchaseButton(card, Place::Box(624, 48, 280, 112));
    Node& button = offer._buyButton->GetNode();
    button.SetName("BonusButton");
    offer._buyButton->SetPurchaseButtonView(
        &button.Add<RewardChestPurchaseButtonView>(showsDiscount ? offer._text.Get() : nullptr));
    return offer;
}

void BonusOfferCard::Setup(const IRewardProxy& chest)
{
    RewardEntries bonus = chest.GetReward();
    std::erase_if(bonus, [](const RewardEntry& entry) { return !entry.IsBonus; });
    const bool isSold = chest.GetBonusType() == GetBonusType::InApp;
    GetNode().SetActive(!bonus.empty() && !(isSold && chest.PaymentConfig().IsEmpty()));
    if (!GetNode().IsActive())
        return;

    const bool isOne = bonus.size() == 1;
    _icon->SetPicture(isOne ? InventoryItemsSpriteConfig::GetContainerItemSprite(bonus.front().Kind) : "icons/gift");
    SetText(*_title, isOne ? "Reward.Bonus.Title" : "Reward.Bonus.Title.Many");
    SetText(*_text, isSold ? "Reward.Bonus.InApp" : "Reward.Bonus.Video");
}
