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
    // The page has closed or opened: true while the player's level is too low for it.
    Event<bool> OnLocked;

    // Once; a tab that comes back has started before.
    void StartFrame();
    void SetupFrame();
    void ActivateFrame();
    void FreezeFrame() { Router().InvokeFreezeEvent(); }
    void ThawFrame() { Router().InvokeThawEvent(); }
    void HideFrame() { Router().InvokeHideEvent(); }
    void ResetFrame() { Router().InvokeResetEvent(); }

    // While it is locked, the content stays as it is.
    void LockUpdateVisibility(bool isLocked) { _isVisibilityLocked = isLocked; }
    void UpdateVisibility();
    // While the finger moves the pages, and until they have come to rest.
    void SetDragging(bool isDragging) { _isDragging = isDragging; }

private:
    NavBarFrameRouterController& Router() const { return *Find<NavBarFrameRouterController>(); }

    Service<AppAnalytics> _analytics;
    Ref<NavBarFrameContent> _content;
    bool _isStarted = false;
    bool _isVisibilityLocked = true;
    bool _isDragging = false;
};
