#pragma once

#include "ads/fullscreen/IPlaceholderView.h"
#include "base/tasks/CompletionSource.h"
#include "engine/input/PointerEvent.h"
#include "engine/nodes/Component.h"

#include <optional>

// A placeholder on the stage: it does the waiting for a tap, the game's subclass shows and hides.
class PlaceholderView : public Component, public IPlaceholderView, public IPointerClick
{
public:
    Task<> Show(CancelToken token) override;
    // Cancels whoever has waited before.
    Task<> AwaitClick(CancelToken token) override;
    Task<> Hide() override;
    void OnPointerClick(PointerEvent&) override { OnClick(); }
    // Takes no more taps; whoever waits for one goes on waiting.
    void Dispose();

protected:
    virtual Task<> OnShow() = 0;
    virtual Task<> OnHide() = 0;
    // A tap, by whatever way it came.
    void OnClick();

private:
    std::optional<CompletionSource<>> TakeClickWait();
    void CompleteAwaitClick();
    void CancelAwaitClick();

    CancelToken _cancellationToken;
    std::optional<CompletionSource<>> _click;
    CancelToken::Registration _clickRegistration;
};
