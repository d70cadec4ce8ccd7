#pragma once

#include "engine/layout/SafeArea.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

// Slides a toast in from above, to its place below the header.
class NotificationDialogAnimator : public BaseDialogAnimator
{
public:
    explicit NotificationDialogAnimator(Node& content) : _content(content) {}

    void SetScreen(DialogNotificationScreen screen);
    void FitWidth(float needed);

    void Setup() override { SetScreen(DialogNotificationScreen::MainMenuScreen); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    // Cameras and system bars push it down.
    Vec2 Below(Vec2 position) const { return position - Vec2{0, _area->SafeAreaHeight()}; }

    Ref<Node> _content;
    Service<const SafeArea> _area;
    float _maxWidth = 0;
};
