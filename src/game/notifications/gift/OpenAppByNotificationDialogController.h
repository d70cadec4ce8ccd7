#pragma once

#include "game/notifications/gift/NotificationRewardDeliverAnimators.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/Phrase.h"

class AppAnalytics;
class Image;
class InventoryController;
class Label;
class NotificationsPlayerSettings;

// The gift that a reminder has promised. Its button is the only way out, and works once.
class OpenAppByNotificationDialogController : public BaseDialogController
{
public:
    static OpenAppByNotificationDialogController& Build(Node& parent);

    // The reward has at least one entry.
    void Setup(
        Phrase title, Phrase message, const std::string& iconName, std::string notificationId,
        NotificationRewardConfig rewardConfig);

    void OnSetup() override;
    bool IsCancelable() const override { return _isDelivered; }

private:
    void UpdateView(Phrase title, Phrase message, const std::string& iconName);
    void OnGetButtonClick();
    void OnDelivered();

    Service<InventoryController> _inventoryController;
    Service<NotificationsPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Ref<Label> _title;
    Ref<Label> _message;
    Ref<Image> _content;
    Ref<Node> _itemPane;
    Ref<Image> _itemIcon;
    Ref<Label> _itemCount;
    Ref<SingleNotificationRewardDeliverAnimator> _singleAnimator;
    Ref<ChestNotificationRewardDeliverAnimator> _chestAnimator;
    std::string _notificationId;
    NotificationRewardConfig _rewardConfig;
    bool _isTaken = false;
    bool _isDelivered = false;
};
