#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class NavBarController;
class NavBarLockedPaneView;
struct NavBarTab;

// The content of a page of the main menu. A locked page shows at which level it opens.
//
//     class AquariumScreenController : public NavBarFrameContent, public INavBarActivateListener …
//     auto& content = frame.AddNode("Aquarium").Add<AquariumScreenController>();
//     content.SetLockable(tab);          // everything else is built on content.Pane()
class NavBarFrameContent : public Component, public ILockableElement
{
public:
    // Locks the page until the player reaches the level of tab.Element. A pane is shown instead of the content
    // meanwhile.
    void SetLockable(const NavBarTab& tab);
    // The node for everything that a locked page hides.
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
