#include "game/events/trading/dialog/CustomEventTradeOfferPanelController.h"

#include "engine/tweens/Sequence.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventViewConfigs.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr float OfferStep = 312;

Place PlaceOfOffer(size_t index)
{
    return Place::Box(0, OfferStep * float(index), 856, 288);
}
}

CustomEventTradeOfferPanelController& CustomEventTradeOfferPanelController::Build(Node& parent, float top)
{
    using Self = CustomEventTradeOfferPanelController;
    auto& panel = parent.AddNode("Offers", Place::Box(40, top, 856, 912)).Add<Self>();
    for (size_t i = 0; i < CustomEventTradesRepository::InitialTradesCount; ++i)
    {
        auto& card = CustomEventTradeOfferView::Build(panel.GetNode(), PlaceOfOffer(i));
        card.AcceptButton().OnClick.Add(&panel, [i](Self& self) { self.AcceptTrade(*self._cards[i]); });
        panel._cards.emplace_back(card);
    }
    return panel;
}

void CustomEventTradeOfferPanelController::Construct()
{
    _trading->TradesRepository().TradesGenerated.Add(this, &CustomEventTradeOfferPanelController::UpdateControllers);
}

void CustomEventTradeOfferPanelController::UpdateControllers()
{
    const auto& offers = _trading->TradesRepository().TradeOffers();
    for (size_t i = 0; i < _cards.size(); ++i)
    {
        _cards[i]->Setup(i < offers.size() ? offers[i] : nullptr);
        _cards[i]->GetNode().SetPlace(PlaceOfOffer(i));
        _cards[i]->GetNode().SetScale(1);
    }
    _tradedCard = nullptr;
}

void CustomEventTradeOfferPanelController::Clear()
{
    _animation.Kill();
    _tradedCard = nullptr;
    for (const auto& card : _cards)
        card->Setup(nullptr);
}

void CustomEventTradeOfferPanelController::AcceptTrade(CustomEventTradeOfferView& card)
{
    if (_tradedCard)
        return;

    const int index = card.TradeOffer()->RecipeIndex;
    const CustomEventChestType type = CustomEventChestsViewConfig::GetChestTypeFromRecipeIndex(index);
    const auto chest = _chests->CreateChest(_trading->Config().TradeConfig.GetChestConfigs().At(type));
    if (!_trading->AcceptTrade(card.TradeOffer()))
        return;

    constexpr auto source = CurrencySourceType::Event;
    auto& screen = _chests->GetRewardScreen<ChestFullSpriteContentScreenView>(
        chest, source, RewardedPlacements::RewardChestInCustomEvent);
    screen.OnHide.Add(
        this,
        [index](CustomEventTradeOfferPanelController& self)
        {
            self._analytics->TrackCustomEventRecipeComplete();
            self._analytics->TrackCustomEventGetReward(index);
            self.AnimateQuestAccepted();
        });
    screen.ShowScreen(
        CustomEventChestsViewConfig::GetChestViewData(index), card.Chest().WorldCenter(), source,
        CurrencyMonetizationType::Free, true);
    _tradedCard = card;
}

// The traded card shrinks, those below close the gap, and the new offer, if there is one, grows at the end.
void CustomEventTradeOfferPanelController::AnimateQuestAccepted()
{
    if (!_tradedCard)
        return;

    using Config = CustomEventTradeDialogAnimationConfig;
    const Sequence sequence;
    sequence.AppendInterval(Config::DelayAfterChestScreenClosed)
        .Append(Tween::Scale(_tradedCard->GetNode(), 0, Config::HideQuestAnimationTime)
                    .SetEase(Config::HideQuestAnimationEase));
    for (bool isBelow = false; const auto& card : _cards)
    {
        Node& node = card->GetNode();
        if (isBelow)
            sequence.Join(Tween::MoveY(node, node.Position().Y + OfferStep, Config::MoveUpQuestsAnimationTime)
                              .SetEase(Config::MoveUpQuestsAnimationEase));
        isBelow = isBelow || card.Get() == _tradedCard.Get();
    }
    sequence.AppendCallback(
        this,
        [](CustomEventTradeOfferPanelController& self)
        {
            self.UpdateControllers();
            self.LastCard().SetScale(0);
        });
    sequence.Append(
        Tween::Scale(LastCard(), 1, Config::ShowNewQuestAnimationTime).SetEase(Config::ShowNewQuestAnimationEase));
    _animation = sequence.HoldInput(*_input, *this);
}
