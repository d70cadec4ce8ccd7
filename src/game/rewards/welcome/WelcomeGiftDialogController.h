#pragma once

#include "game/placements/BaseCustomViewDialogController.h"
#include "game/rewards/inventory/GoodsCounters.h"

class AppAnalytics;
class Label;
class PlayerSettings;
class RemoteValues;

// Coins for a new player. Its buttons give them; the back key leaves them for the next time.
class WelcomeGiftDialogController : public BaseCustomViewDialogController
{
public:
    using Super = BaseCustomViewDialogController;

    static WelcomeGiftDialogController& Build(Node& parent);

    void Construct(PlayerSettings& player, const RemoteValues& config, AppAnalytics& analytics);

    bool IsCancelable() const override { return !_isAnimationPlayed; }
    void OnSetup() override;

protected:
    void OnCloseButtonClicked() override;

private:
    void OnCoinsCollected();

    PlayerSettings* _player = nullptr;
    const RemoteValues* _config = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<Node> _pile;
    Ref<Label> _coinsText;
    GoodsCounters _counters;
    int _coins = 0;
    bool _isAnimationPlayed = false;
};
