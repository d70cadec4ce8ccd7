#include "game/screens/navigation/tutorials/NavBarToggleTutorialActivator.h"

bool NavBarToggleTutorialActivator::IsTutorialShown(UnLockElementType element, PlayerSettings& player) const
{
    return !GetNode().Parent()->IsActive() || ILockableElement::IsTutorialShown(element, player);
}

bool NavBarToggleTutorialActivator::ShowTutorial(const Callback<bool>& onConfirm)
{
    _onConfirm = onConfirm;
    _background->SetActive(true);
    _tutorial->ShowTutorial();
    return true;
}

void NavBarToggleTutorialActivator::ResetTutorial()
{
    _background->SetActive(false);
    _tutorial->HideTutorial();
}

void NavBarToggleTutorialActivator::OnConfirmTutorial()
{
    ResetTutorial();
    _onConfirm(true);
}
