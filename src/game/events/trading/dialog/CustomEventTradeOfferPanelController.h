#pragma once

#include "engine/tweens/Tween.h"
#include "game/events/trading/dialog/CustomEventTradeOfferView.h"

class AppAnalytics;
class CustomEventEventController;
class InputController;
class RewardChestMechanicController;

// How a traded card makes room for the next one, in seconds.
struct CustomEventTradeDialogAnimationConfig
{
    static constexpr float DelayAfterChestScreenClosed = 0.5f;
    static constexpr float HideQuestAnimationTime = 0.5f;
    static constexpr Ease HideQuestAnimationEase = Ease::Flash;
    static constexpr float MoveUpQuestsAnimationTime = 0.5f;
    static constexpr Ease MoveUpQuestsAnimationEase = Ease::Flash;
    static constexpr float ShowNewQuestAnimationTime = 0.5f;
    static constexpr Ease ShowNewQuestAnimationEase = Ease::Flash;
    static constexpr float AllCompletedTextAnimationTime = 0.7f;
    static constexpr Ease AllCompletedTextAnimationEase = Ease::Linear;
};

// The column of offers. A trade is settled at the tap; chest and cards only replay it.
class CustomEventTradeOfferPanelController : public Component
{
public:
    static CustomEventTradeOfferPanelController& Build(Node& parent, float top);
    void Construct();

    // Shows the offers as they are now.
    void UpdateControllers();
    void Clear();
    Node& LastCard() const { return _cards.back()->GetNode(); }
    bool IsTrading() const { return bool(_tradedCard); }

private:
    void AcceptTrade(CustomEventTradeOfferView& card);
    void AnimateQuestAccepted();

    Service<CustomEventEventController> _trading;
    Service<RewardChestMechanicController> _chests;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;
    std::vector<Ref<CustomEventTradeOfferView>> _cards;
    Ref<CustomEventTradeOfferView> _tradedCard;
    Tween _animation;
};
