#pragma once

#include "engine/layout/SafeArea.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

// Slides a toast in: below the header, or between the words and the wheel of a level.
class NotificationDialogAnimator : public BaseDialogAnimator
{
public:
    explicit NotificationDialogAnimator(Node& content) : _content(content) {}

    void SetOverLevel(bool isOverLevel);
    void FitWidth(float needed);

    void Setup() override { SetOverLevel(false); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    Ref<Node> _content;
    Service<const SafeArea> _area;
    Vec2 _shown;
    Vec2 _hidden;
};
