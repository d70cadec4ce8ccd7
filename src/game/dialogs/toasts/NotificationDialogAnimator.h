#pragma once

#include "game/dialogs/BaseDialogAnimator.h"
#include "game/dialogs/toasts/NotificationDialog.h"

// Slides a toast in from above, to the place that its screen leaves free.
class NotificationDialogAnimator : public BaseDialogAnimator
{
public:
    explicit NotificationDialogAnimator(Node& content) : _content(content) {}

    void SetScreen(DialogNotificationScreen screen);

    void Setup() override { SetScreen(DialogNotificationScreen::MainMenuScreen); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    Ref<Node> _content;
    Vec2 _showPosition;
};
