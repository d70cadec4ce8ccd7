#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class NavBarController;
class NavBarLockedPaneView;
struct NavBarTab;

// What stands on a page of the main menu. A page that opens later shows until then at which level.
//
//     class AquariumScreenController : public NavBarFrameContent, public INavBarActivateListener …
//     auto& content = frame.AddNode("Aquarium").Add<AquariumScreenController>();
//     content.SetLockable(tab);          // everything else is built on content.Pane()
class NavBarFrameContent : public Component, public ILockableElement
{
public:
    // Adds the pane that stands for the page as long as it is locked, and asks at which level it opens. It starts
    // locked.
    void SetLockable(const NavBarTab& tab);
    // The node of what the page is for.
    Node& Pane();
    bool IsLocked() const { return _isLocked; }

    // Back to the cove.
    void OnHome();

    void ShowLocked(int unLockLevelId) override;
    void LockBack(int unLockLevelId) override { ShowLocked(unLockLevelId); }
    void Unlock() override;

protected:
    NavBarController& NavBar() const { return *_navBar; }

private:
    void SetLocked(bool isLocked);

    Service<NavBarController> _navBar;
    Ref<Node> _pane;
    Ref<NavBarLockedPaneView> _lockedPane;
    bool _isLocked = false;
};
