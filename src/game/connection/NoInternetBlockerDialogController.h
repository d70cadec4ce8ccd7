#pragma once

#include "engine/tweens/Tween.h"
#include "kit/dialogs/BaseDialogController.h"

class InternetConnectionInfoService;
class InternetConnectionNotificationService;

// Tells the player that the game needs a connection. The configuration decides whether they may simply close the
// dialog. Otherwise its button closes it once the device is online, and until then only shakes it.
class NoInternetBlockerDialogController : public BaseDialogController
{
public:
    static NoInternetBlockerDialogController& Build(Node& parent);

    bool IsCancelable() const override;
    void OnInitialize() override;
    void OnSetup() override;

private:
    void OnRepeatClick();

    Service<const InternetConnectionInfoService> _connection;
    Service<const InternetConnectionNotificationService> _notifications;
    Ref<Button> _repeatButton;
    Tween _shakeTween;
};
