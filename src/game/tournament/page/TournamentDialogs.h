#pragma once

#include "kit/dialogs/BaseDialogController.h"

class MoneyBoxTutorialDialogView;
class NavBarFrameRouterController;
class TournamentPlayerSettings;

// Explains the tournament in three steps. A player who has seen it takes part.
class TournamentTutorialDialogController : public BaseDialogController
{
public:
    static TournamentTutorialDialogController& Build(Node& parent);

    void OnSetup() override;

protected:
    void OnDialogAnimationComplete() override;

private:
    Ref<MoneyBoxTutorialDialogView> _view;
    Service<TournamentPlayerSettings> _saved;
};

// The tournament's page over a final screen. It closes when the prize is taken.
class TournamentScreenDialogController : public BaseDialogController
{
public:
    static TournamentScreenDialogController& Build(Node& parent);

    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;

private:
    Ref<NavBarFrameRouterController> _routerController;
};
