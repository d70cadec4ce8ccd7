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
    using Super = BaseDialogController;
    static NoInternetBlockerDialogController& Build(Node& parent);
    void Construct(
        const InternetConnectionInfoService& connection, const InternetConnectionNotificationService& notifications);

    bool IsCancelable() const override;
    void OnInitialize() override;
    void OnSetup() override;

private:
    void OnRepeatClick();

    const InternetConnectionInfoService* _connection = nullptr;
    const InternetConnectionNotificationService* _notifications = nullptr;
    Ref<Button> _repeatButton;
    Tween _shakeTween;
};
