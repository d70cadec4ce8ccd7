#pragma once

#include "game/placements/BaseCustomViewDialogController.h"
#include "game/rewards/inventory/GoodsCounters.h"

class AppAnalytics;
class Label;
class PlayerSettings;
class RemoteValues;

// Gives coins to a new player. If the player leaves with the back key, the dialog comes again later.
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
