#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "game/play/finish/CompleteGameInfo.h"

class AppAnalytics;
class CheerScenery;
class DelightPhrases;
class DialogsManager;
class FinalScreenElementView;
class FinalScreenFeatures;
class FinalScreenGoodsAnimator;
class FinalScreenRewardProgressView;
class GameRouterController;
class InputController;
class LevelInfo;
class MainLevelFactView;
class MainLevelPlayerSettings;
class PackProgressView;
class PacksConfig;
class PlayerSettings;
class RatingViewSwitcherController;
class RemoteValues;
class SoundManager;

// Celebrates a completed main level and leads on to the next one: by itself after the first levels, later by a button.
class MainLevelFinalScreenController : public Component
{
public:
    static MainLevelFinalScreenController& Build(Node& parent);
    void Construct();

    // Call it when the player is already on the next level. Ends when the screen is complete, or when its short version
    // starts to leave by itself.
    Task<> PlayLevelCompleteAnimation(LevelInfo& completedLevel, CompleteGameInfo info, Callback<> onContinue);
    // Goes on to the next level, but only once, and not before a complete chest and the results of events were shown.
    void Continue();
    // Leaves for something else, even while the screen is still appearing. Calls back at once if no screen is shown.
    void LeaveThen(Callback<> onComplete);
    void Hide();

private:
    Task<> ShowEndlessLevelsNotice(CancelToken token);
    void Setup(const LevelInfo& completedLevel, const CompleteGameInfo& info, bool isShort);
    Sequence PlayProgress(bool isPackComplete);
    Sequence PlayGains(const CompleteGameInfo& info, bool isScoringLevel);
    Task<> ContinueFromFinalScreen(Callback<> onComplete);

    Ref<CheerScenery> _scenery;
    Ref<Node> _stars;
    Ref<PackProgressView> _pack;
    Ref<FinalScreenElementView> _congratulation;
    Ref<RatingViewSwitcherController> _ratings;
    Ref<FinalScreenGoodsAnimator> _goods;
    Ref<FinalScreenRewardProgressView> _rewardView;
    Ref<MainLevelFactView> _fact;
    Ref<Button> _continueButton;

    Service<PlayerSettings> _player;
    Service<MainLevelPlayerSettings> _settings;
    Service<const PacksConfig> _packs;
    Service<DelightPhrases> _delightPhrases;
    Service<const RemoteValues> _config;
    Service<FinalScreenFeatures> _features;
    Service<GameRouterController> _router;
    Service<DialogsManager> _dialogs;
    Service<AppAnalytics> _analytics;
    Service<SoundManager> _sounds;
    Service<InputController> _input;

    int _nextLevelId = 0;
    CancelSource _showing;
    Tween _gains;
    Tween _leaving;
    Callback<> _continueAction;
};
