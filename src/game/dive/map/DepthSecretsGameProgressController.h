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

    void Construct(
        DepthSecretsServicesInitializer& initializer, DepthSecretsLocaleChangedHandler& locale,
        DepthSecretsCheatService& cheats, const DepthSecretsProgressService& progress,
        const DepthSecretsProgressViewModelFactory& viewModels, DepthSecretsPlayerSettings& settings,
        GameRouterController& router, DialogsManager& dialogs, InputController& input);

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

    // The saved progress is another one now.
    void UpdateGame(Placing placing);
    void Build();
    Task<> PlayProgress();
    // Empty when none has begun.
    Sequence StartNewPack();
    void ShowFinalDialog();

    Ref<DepthSecretsLevelsScreenScrollController> _scroll;
    Ref<DepthSecretsLevelsScreenMovementController> _movement;
    Ref<DepthSecretsRewardController> _rewards;
    Ref<DepthSecretsLevelsCursorInterceptor> _levels;
    Ref<Label> _depth;
    const DepthSecretsServicesInitializer* _initializer = nullptr;
    const DepthSecretsProgressService* _progress = nullptr;
    const DepthSecretsProgressViewModelFactory* _viewModels = nullptr;
    DepthSecretsPlayerSettings* _settings = nullptr;
    GameRouterController* _router = nullptr;
    DialogsManager* _dialogs = nullptr;
    InputController* _input = nullptr;

    CancelSource _playing;
    Tween _collecting;
    Vec2 _builtSize;
    Placing _placing = Placing::AtCurrentElement;
    bool _areMarksStale = true;
    bool _isInView = false;
    bool _isPlayDue = false;
};
