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
    using Super = BaseDialogController;

    static NoMoneyToCoinsDialogController& Build(Node& parent);
    void Construct(NoMoneyHintBehaviourRemoteConfig& config, PlayerSettings& player, AppAnalytics& analytics);

    void OnSetup() override;

private:
    void OnRewardedComplete();

    NoMoneyHintBehaviourRemoteConfig* _config = nullptr;
    PlayerSettings* _player = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<RewardVideoButton> _rewardedButton;
    Ref<Label> _coinsCountText;
    Ref<CoinCountView> _coinCountView;
    int _coinsCount = 0;
};

// Offers the sea horse itself instead.
class NoMoneyToRewardedDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static NoMoneyToRewardedDialogController& Build(Node& parent);
    void Construct(BiAnalyticsHelper& bi, AppAnalytics& analytics);

    // The action runs after a video, when the dialog has closed; onPaid at once.
    void SetButtonAction(Callback<> action, Callback<> onPaid)
    {
        _action = std::move(action);
        _onPaid = std::move(onPaid);
    }

private:
    void OnRewardedComplete();

    BiAnalyticsHelper* _bi = nullptr;
    AppAnalytics* _analytics = nullptr;
    Callback<> _action;
    Callback<> _onPaid;
};
