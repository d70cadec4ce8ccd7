#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/rewards/balance/IResourceBalanceRewardRebalancer.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class BonusWordsController;
class ProgressView;
class RewardChestMechanicController;

// Shows how full the bottle of extra words is, and hands out its prize.
class BonusWordsDialogController : public BaseDialogController
{
public:
    static BonusWordsDialogController& Build(Node& parent);

    // While the prize comes out of its chest the dialog stays.
    bool IsCancelable() const override { return !_isGivingPrize; }
    void OnInitialize() override;
    void OnSetup() override;

private:
    void OnGetPrize();
    std::shared_ptr<RewardChestConfigProxy> ChoosePrize() const;
    void OnRewardScreenHidden();

    Service<BonusWordsController> _bonusWords;
    Service<RewardChestMechanicController> _chests;
    Service<IChestRebalancer> _rebalancer;
    Service<AppAnalytics> _analytics;

    Ref<Node> _effect;
    Ref<Image> _chestIcon;
    Ref<ProgressView> _progress;
    Ref<Node> _prizeNotReadyPanel;
    Ref<Button> _getButton;
    bool _isGivingPrize = false;
};
