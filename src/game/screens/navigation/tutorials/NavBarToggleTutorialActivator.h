#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "game/tutorials/GameElementTutorial.h"

// Introduces a tab of the navigation bar until it is chosen.
class NavBarToggleTutorialActivator : public Component, public ILockableElement
{
public:
    // During the tutorial the background is shown behind the tab, because the bar itself is dimmed.
    NavBarToggleTutorialActivator(GameElementTutorial& tutorial, Node& background)
        : _tutorial(tutorial),
          _background(background)
    {
    }

    // A document of the server can open the element of a tab that is not there. It needs no tip: nobody could end that.
    bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const override;
    bool ShowTutorial(const Callback<bool>& onConfirm) override;
    void ResetTutorial() override;
    // Called whenever the tab is selected, even if no tutorial is shown.
    virtual void OnConfirmTutorial();

private:
    Ref<GameElementTutorial> _tutorial;
    Ref<Node> _background;
    Callback<bool> _onConfirm;
};
