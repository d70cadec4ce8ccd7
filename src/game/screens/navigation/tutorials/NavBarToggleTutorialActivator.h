#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

// Introduces a tab of the navigation bar: a hand points at it until it is chosen.
class NavBarToggleTutorialActivator : public Component, public ILockableElement
{
public:
    // Adds what is shown above the tab. Nothing of it is seen yet.
    void SetText(const char* key);

    bool ShowTutorial(const Callback<bool>& onConfirm) override;
    void ResetTutorial() override;
    // The tab was chosen; also when nothing is shown.
    virtual void OnConfirmTutorial();

private:
    Ref<Node> _pointer;
    Callback<bool> _onConfirm;
};
