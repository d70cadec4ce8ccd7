#include "game/screens/navigation/NavBarFrameContent.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/navigation/NavBarLockedPaneView.h"

Node& NavBarFrameContent::Pane()
{
    if (!_pane)
        _pane = GetNode().AddNode("Pane");
    return *_pane;
}

void NavBarFrameContent::SetLockable(const NavBarTab& tab)
{
    _lockedPane = NavBarLockedPaneView::Build(GetNode(), tab);
    _lockedPane->OnBack.Add(this, &NavBarFrameContent::OnHome);
    SetLocked(true);
    GetNode().Add<ElementUnLocker>(tab.Element, this, UnLockerUpdateEvent::OnNavBarEnabled);
}

void NavBarFrameContent::OnHome()
{
    _navBar->OnHome();
}

void NavBarFrameContent::ShowLocked(int unLockLevelId)
{
    if (!_lockedPane)
        return;
    _lockedPane->Setup(unLockLevelId + 1);
    SetLocked(true);
}

void NavBarFrameContent::Unlock()
{
    if (_lockedPane)
        SetLocked(false);
}

void NavBarFrameContent::SetLocked(bool isLocked)
{
    _isLocked = isLocked;
    _lockedPane->GetNode().SetActive(isLocked);
    Pane().SetActive(!isLocked);
    GetNode().FindInAncestors<NavBarFrame>()->OnLocked(isLocked);
}
