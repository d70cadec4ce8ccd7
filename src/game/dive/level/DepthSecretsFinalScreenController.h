#pragma once

#include "base/tasks/CancelToken.h"
#include "game/dive/level/DepthSecretsProgressView.h"
#include "game/play/finish/CompleteGameInfo.h"

class AdsController;
class AppAnalytics;
class Button;
class CheerScenery;
class CompleteLevelInterstitial;
class DelightPhrases;
class DepthSecretsEnergyBarView;
class DepthSecretsFactView;
class DepthSecretsStartLevelHandler;
class DialogsManager;
class FinalScreenElementView;
class GameLevelController;
class GameRouterController;
class InternetConnectionNotificationService;
class RatingViewSwitcherController;
class RemoteValues;
class SoundManager;

// What a completed crossword has brought: the final screen plays it.
struct DepthSecretsReceipt
{
    DepthSecretsLevelPassedResult Result;
    DepthSecretsProgressViewModel Before;
    DepthSecretsProgressViewModel After;
    CompleteGameInfo Info;
};

// The final screen of a crossword. It leads to the next one, or to the map.
class DepthSecretsFinalScreenController : public Component
{
public:
    static DepthSecretsFinalScreenController& Build(Node& parent);

    // Completes when the whole screen has appeared.
    Task<> PlayLevelCompleteAnimation(DepthSecretsReceipt receipt);
    void Hide();
    bool IsPackCompleted() const { return _result.IsPackPassed; }

private:
    void Setup(const DepthSecretsReceipt& receipt);
    Sequence PlayGains(const DepthSecretsReceipt& receipt);
    void OnContinueButtonClick();
    void OnMenuButtonClick();
    Task<> ContinueFromFinalScreen(Callback<> onComplete);
    void StartNextLevel();
    void GoToSelectLevelScreen();

    Ref<CheerScenery> _scenery;
    Ref<DepthSecretsProgressView> _progress;
    Ref<FinalScreenElementView> _congratulation;
    Ref<RatingViewSwitcherController> _ratings;
    Ref<DepthSecretsEnergyBarView> _energy;
    Ref<DepthSecretsFactView> _fact;
    Ref<Node> _buttons;
    Ref<Button> _continueButton;
    Ref<Button> _menuButton;

    Service<DepthSecretsStartLevelHandler> _startHandler;
    Service<GameLevelController> _game;
    Service<GameRouterController> _router;
    Service<DialogsManager> _dialogs;
    Service<AdsController> _ads;
    Service<CompleteLevelInterstitial> _interstitial;
    Service<InternetConnectionNotificationService> _connection;
    Service<const RemoteValues> _config;
    Service<DelightPhrases> _delightPhrases;
    Service<SoundManager> _sounds;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;

    DepthSecretsLevelPassedResult _result;
    CancelSource _showing;
    bool _isAnimationComplete = false;
};
