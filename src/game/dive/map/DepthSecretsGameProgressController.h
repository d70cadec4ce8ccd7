#pragma once

#include "base/tasks/CancelToken.h"
#include "game/dive/map/DepthSecretsLevelsScreenScrollController.h"
#include "game/dive/map/DepthSecretsRewardController.h"
#include "game/dive/map/submarine/DepthSecretsMovementControllers.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class DepthSecretsCheatService;
class DepthSecretsLocaleChangedHandler;
class DepthSecretsServicesInitializer;
class DialogsManager;

// Builds the map when it is about to be seen, and plays there what the player has done since the last visit.
class DepthSecretsGameProgressController : public Component,
                                           public INavBarSetupListener,
                                           public INavBarActivateListener,
                                           public INavBarHideListener,
                                           public INavBarResetListener
{
public:
    DepthSecretsGameProgressController(
        DepthSecretsLevelsScreenScrollController& scroll, DepthSecretsLevelsScreenMovementController& movement,
        DepthSecretsRewardController& rewards, DepthSecretsLevelsCursorInterceptor& levels, Label& depth);

    void Construct(DepthSecretsLocaleChangedHandler& locale, DepthSecretsCheatService& cheats);

    void OnNavBarSetup() override { _areMarksStale = true; }
    void OnNavBarActivate() override;
    void OnNavBarHide() override { _isInView = false; }
    void OnNavBarReset() override { _isInView = false; }
    void OnLateUpdate() override;

private:
    enum class Placing
    {
        None,
        AtCurrentElement,
        AtStartOfPack,
    };

    // Called when the map has to show different progress, for example after a restore or a change of language.
    void UpdateGame(Placing placing);
    void Build();
    Task<> PlayProgress();
    // Returns an empty sequence if no new pack has begun.
    Sequence StartNewPack();
    void ShowFinalDialog();

    Ref<DepthSecretsLevelsScreenScrollController> _scroll;
    Ref<DepthSecretsLevelsScreenMovementController> _movement;
    Ref<DepthSecretsRewardController> _rewards;
    Ref<DepthSecretsLevelsCursorInterceptor> _levels;
    Ref<Label> _depth;
    Service<DepthSecretsServicesInitializer> _initializer;
    Service<const DepthSecretsProgressService> _progress;
    Service<const DepthSecretsProgressViewModelFactory> _viewModels;
    Service<DepthSecretsPlayerSettings> _settings;
    Service<GameRouterController> _router;
    Service<DialogsManager> _dialogs;
    Service<InputController> _input;

    CancelSource _playing;
    Tween _collecting;
    Vec2 _builtSize;
    Placing _placing = Placing::AtCurrentElement;
    bool _areMarksStale = true;
    bool _isInView = false;
    bool _isPlayDue = false;
};
