#include "game/rewards/screen/RewardConfirmationScreenView.h"

#include "game/rewards/screen/BonusOfferCard.h"
#include "game/rewards/screen/RewardScreenLayout.h"
#include "kit/widgets/controls/Buttons.h"

RewardConfirmationScreenView& RewardConfirmationScreenView::Build(Node& parent)
{
    using namespace RewardScreenLayout;
    Node& root = parent.AddNode("Confirmation");
    auto& view = root.Add<RewardConfirmationScreenView>();
    AddImage(root, AtChest({110, 420, 860, 860}), "glyphs/glow", Colors::Glow);
    AddLabel(root, AtChest({40, 320, 1000, 104}), Style::RewardTitle, "Reward.Confirmation.Title");
    AddParagraph(root, AtChest({140, 432, 800, 112}), "Reward.Confirmation.Text", Colors::TextOnSky);
    view._rows = RewardRows::Build(root, AtChest({140, 640, 800, 392}));
    view._offer = BonusOfferCard::Build(root, BonusCardPlace(), true);
    view._submitButton =
        AddButton(root, SubmitButtonPlace(), Paper, "Reward.Confirmation.Continue", {.Name = "CollectButton"});
    return view;
}

PurchaseButtonController& RewardConfirmationScreenView::BuyButton() const
{
    return _offer->BuyButton();
}

void RewardConfirmationScreenView::OnSetup(const IRewardProxy& chest)
{
    RewardEntries bonus = chest.GetReward();
    std::erase_if(bonus, [](const RewardEntry& entry) { return !entry.IsBonus; });
    for (size_t i = 0; const Ref<Node>& socket : _rows->LayOutSockets(bonus.size()))
    {
        auto& item = _pool->GetFromPool<RewardItemView>(*socket);
        item.GetNode().SetPosition({});
        item.Setup(bonus[i].Kind, bonus[i].Amount, true);
        _items.emplace_back(item);
        ++i;
    }
    _offer->Setup(chest);
}

void RewardConfirmationScreenView::OnReset()
{
    for (const auto& item : std::exchange(_items, {}))
        _pool->ReturnToPool(*item);
}
