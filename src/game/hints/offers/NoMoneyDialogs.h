#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class BiAnalyticsHelper;
class CoinCountView;
class Label;
class NoMoneyHintBehaviourRemoteConfig;
class PlayerSettings;
class RewardVideoButton;

// Offers coins for a video to a player who cannot pay for a helper.
class NoMoneyToCoinsDialogController : public BaseDialogController
{
public:
    static NoMoneyToCoinsDialogController& Build(Node& parent);

    void OnSetup() override;

private:
    void OnRewardedComplete();

    Service<NoMoneyHintBehaviourRemoteConfig> _config;
    Service<PlayerSettings> _player;
    Service<AppAnalytics> _analytics;

    Ref<RewardVideoButton> _rewardedButton;
    Ref<Label> _coinsCountText;
    Ref<CoinCountView> _coinCountView;
    int _coinsCount = 0;
};

// Offers the sea horse itself for a video to a player who cannot pay for a helper.
class NoMoneyToRewardedDialogController : public BaseDialogController
{
public:
    static NoMoneyToRewardedDialogController& Build(Node& parent);

    // onPaid runs as soon as the video has paid, action once the dialog has closed.
    void SetButtonAction(Callback<> action, Callback<> onPaid)
    {
        _action = std::move(action);
        _onPaid = std::move(onPaid);
    }

private:
    void OnRewardedComplete();

    Service<BiAnalyticsHelper> _bi;
    Service<AppAnalytics> _analytics;
    Callback<> _action;
    Callback<> _onPaid;
};
