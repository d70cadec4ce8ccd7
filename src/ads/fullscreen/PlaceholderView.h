#pragma once

#include "ads/fullscreen/IPlaceholderView.h"
#include "base/tasks/CompletionSource.h"
#include "engine/input/PointerEvent.h"
#include "engine/nodes/Component.h"

#include <optional>

// A placeholder in the node tree. This class waits for the tap; the game's subclass shows and hides.
class PlaceholderView : public Component, public IPlaceholderView, public IPointerClick
{
public:
    Task<> Show(CancelToken token) override;
    // Cancels any earlier wait.
    Task<> AwaitClick(CancelToken token) override;
    Task<> Hide() override;
    void OnPointerClick(PointerEvent&) override { OnClick(); }
    // Drops the pending wait for a tap: it will never complete.
    void Dispose();

protected:
    virtual Task<> OnShow() = 0;
    virtual Task<> OnHide() = 0;
    // Subclasses may call this for a tap that reaches them in another way.
    void OnClick();

private:
    std::optional<CompletionSource<>> TakeClickWait();
    void CompleteAwaitClick();
    void CancelAwaitClick();

    CancelToken _cancellationToken;
    std::optional<CompletionSource<>> _click;
    CancelToken::Registration _clickRegistration;
};
