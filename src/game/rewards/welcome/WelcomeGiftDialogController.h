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
    static WelcomeGiftDialogController& Build(Node& parent);

    bool IsCancelable() const override { return !_isAnimationPlayed; }
    void OnSetup() override;

protected:
    void OnCloseButtonClicked() override;

private:
    void OnCoinsCollected();

    Service<PlayerSettings> _player;
    Service<const RemoteValues> _config;
    Service<AppAnalytics> _analytics;

    Ref<Node> _pile;
    Ref<Label> _coinsText;
    GoodsCounters _counters;
    int _coins = 0;
    bool _isAnimationPlayed = false;
};
