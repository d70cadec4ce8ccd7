#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "game/tutorials/GameElementTutorial.h"

// Introduces a tab of the navigation bar until it is chosen.
class NavBarToggleTutorialActivator : public Component, public ILockableElement
{
public:
    // The ground stands for the bar, which is dimmed meanwhile.
    NavBarToggleTutorialActivator(GameElementTutorial& tutorial, Node& ground) : _tutorial(tutorial), _ground(ground) {}

    bool ShowTutorial(const Callback<bool>& onConfirm) override;
    void ResetTutorial() override;
    // The tab was chosen; also when nothing is shown.
    virtual void OnConfirmTutorial();

private:
    Ref<GameElementTutorial> _tutorial;
    Ref<Node> _ground;
    Callback<bool> _onConfirm;
};
