#pragma once

#include "engine/tweens/Tween.h"
#include "kit/dialogs/BaseDialogController.h"

class InternetConnectionInfoService;
class InternetConnectionNotificationService;

// Tells that the game cannot go on offline. The configuration says whether the player may close it or has to come
// online first: then a tap on its button closes it or, still offline, shakes it.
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
