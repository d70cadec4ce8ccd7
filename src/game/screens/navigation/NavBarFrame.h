#pragma once

#include "base/events/Event.h"
#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "game/screens/navigation/NavBarMenuElementType.h"

class AppAnalytics;

// A page of the main menu, as large as the screen. Its content is switched off while it is out of view.
class NavBarFrame : public Component
{
public:
    // The content is built below the node later.
    static NavBarFrame& Build(Node& pages, NavBarMenuElementType type);

    explicit NavBarFrame(NavBarMenuElementType type) : Type(type) {}

    const NavBarMenuElementType Type;
    bool IsLocked() const { return _content->IsLocked(); }
    // Raised when the page is locked (true) or unlocked. It is locked while the player's level is too low.
    Event<bool> OnLocked;

    // Only the first call counts, even if the tab is removed and added again.
    void StartFrame();
    void SetupFrame();
    void ActivateFrame();
    void FreezeFrame() { Router().InvokeFreezeEvent(); }
    void ThawFrame() { Router().InvokeThawEvent(); }
    void HideFrame() { Router().InvokeHideEvent(); }
    void ResetFrame() { Router().InvokeResetEvent(); }

    // While locked, UpdateVisibility neither shows nor hides the content.
    void LockUpdateVisibility(bool isLocked) { _isVisibilityLocked = isLocked; }
    void UpdateVisibility();
    // True from the beginning of a swipe until the pages have come to rest.
    void SetDragging(bool isDragging) { _isDragging = isDragging; }

private:
    NavBarFrameRouterController& Router() const { return *Find<NavBarFrameRouterController>(); }

    Service<AppAnalytics> _analytics;
    Ref<NavBarFrameContent> _content;
    bool _isStarted = false;
    bool _isVisibilityLocked = true;
    bool _isDragging = false;
};
