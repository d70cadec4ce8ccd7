#pragma once

#include "engine/layout/SafeArea.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

// Slides a toast in from above, to its place below the header, or from the side into a free strip.
class NotificationDialogAnimator : public BaseDialogAnimator
{
public:
    explicit NotificationDialogAnimator(Node& content) : _content(content) {}

    void SetStrip(const Node* strip);
    void FitWidth(float needed);

    void Setup() override { SetStrip(nullptr); }
    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    Ref<Node> _content;
    Service<const SafeArea> _area;
    Vec2 _shownPosition;
    Vec2 _hiddenPosition;
};
