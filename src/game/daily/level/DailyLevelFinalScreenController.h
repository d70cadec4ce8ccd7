#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"
#include "game/daily/level/DailyLevelViewProgressAnimator.h"
#include "kit/texts/Phrase.h"

class AdsController;
class CheerScenery;
class CompleteLevelInterstitial;
class DailyLevelController;
class DelightPhrases;
class DialogsManager;
class FinalScreenElementView;
class GameRouterController;
class HideableCoinsCountView;
class InputController;
class InternetConnectionNotificationService;
class NavBarController;
class TimerView;
class UIElementsPool;

// Celebrates a completed daily level, tells when the next one comes and leads to the calendar.
class DailyLevelFinalScreenController : public Component
{
public:
    static DailyLevelFinalScreenController& Build(Node& parent);

    void Setup(DailyLevelViewProgressAnimator& animator) { _animator = animator; }
    // Completes when the whole screen has appeared. Progress is measured in stars.
    Task<> PlayLevelCompleteAnimation(
        float progress, Phrase message, Callback<> continueAction, Callback<> resetAction = {});
    // Hides the screen and stops whatever it is doing.
    void ResetController();

    // Lets coins fly from the ring to their counter. They must have been credited before.
    Sequence GetCollectCoinsAnimation(int coinsRewardDelta);
    // Lets a text such as "+5" rise from the ring.
    Sequence GetBonusViewAnimation(int coinsCount, float size, Callback<> onComplete);

private:
    Task<> OnContinueClick();
    Sequence PlayFinalScreenHideAnimation();

    Ref<CheerScenery> _scenery;
    Ref<FinalScreenElementView> _congratulation;
    Ref<FinalScreenElementView> _message;
    Ref<FinalScreenElementView> _continuePrompt;
    Ref<TimerView> _timer;
    Ref<HideableCoinsCountView> _coins;
    Ref<DailyLevelViewProgressAnimator> _animator;
    Service<CompleteLevelInterstitial> _interstitial;
    Service<GameRouterController> _router;
    Service<NavBarController> _navBar;
    Service<AdsController> _ads;
    Service<InternetConnectionNotificationService> _connection;
    Service<DailyLevelController> _dailyLevel;
    Service<UIElementsPool> _pool;
    Service<InputController> _input;
    Service<DialogsManager> _dialogs;
    Service<DelightPhrases> _delightPhrases;
    Callback<> _continueAction;
    Callback<> _resetAction;
    CancelSource _showing;
    Tween _moving;
};
