#pragma once

#include "engine/nodes/Component.h"
#include "game/notifications/NotificationsConfig.h"

class HideableCoinsCountView;
class HideableInventoryButtonView;
class InputController;
class RewardChestMechanicController;

// Shows how the gift of a reminder comes to the player.
class INotificationRewardDeliverAnimator
{
public:
    virtual ~INotificationRewardDeliverAnimator() = default;

    virtual void AnimateDeliverProcess(
        const std::string& notificationId, const NotificationRewardConfig& reward, Callback<> onComplete) = 0;
};

// Goods that were credited before fly from its node to counter and bag, which slide in for them.
class SingleNotificationRewardDeliverAnimator : public Component, public INotificationRewardDeliverAnimator
{
public:
    SingleNotificationRewardDeliverAnimator(HideableCoinsCountView& coins, HideableInventoryButtonView& bag);

    void OnEnable() override;
    void OnDisable() override;
    void AnimateDeliverProcess(
        const std::string&, const NotificationRewardConfig& reward, Callback<> onComplete) override;

private:
    void OnCollected();

    Ref<HideableCoinsCountView> _coins;
    Ref<HideableInventoryButtonView> _bag;
    Service<InputController> _input;
    Callback<> _onComplete;
};

// A chest flies from its node to the reward screen, which credits what is in it.
class ChestNotificationRewardDeliverAnimator : public Component, public INotificationRewardDeliverAnimator
{
public:
    void AnimateDeliverProcess(
        const std::string& notificationId, const NotificationRewardConfig& reward, Callback<> onComplete) override;

private:
    Service<RewardChestMechanicController> _chests;
};
