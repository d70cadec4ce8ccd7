#pragma once

#include "base/tasks/Task.h"
#include "engine/tweens/Sequence.h"
#include "game/rewards/balance/IResourceBalanceRewardRebalancer.h"

class AdsController;
class CompleteLevelInterstitial;
class EventStateController;
class FinalEventButtons;
class FinalScreenRewardProgressView;
class GameRouterController;
class InternetConnectionNotificationService;
class LevelCompletionRewardController;
class PromotionsDialogPlacementController;
class RewardChestMechanicController;
class TutorialsController;

// What other parts of the game bring to the final screen of a main level: the chest for completed levels, the buttons
// of running events, quests, advertisements and tutorials.
class FinalScreenFeatures : public Object
{
public:
    FinalScreenFeatures(
        AdsController& ads, CompleteLevelInterstitial& interstitial, EventStateController& eventState,
        GameRouterController& router, InternetConnectionNotificationService& connection, IChestRebalancer& rebalancer,
        LevelCompletionRewardController& reward, PromotionsDialogPlacementController& promotions,
        RewardChestMechanicController& chests, FinalEventButtons& events, TutorialsController& tutorials)
        : _ads(ads),
          _interstitial(interstitial),
          _eventState(eventState),
          _router(router),
          _connection(connection),
          _rebalancer(rebalancer),
          _reward(reward),
          _promotions(promotions),
          _chests(chests),
          _events(events),
          _tutorials(tutorials)
    {
    }

    void Initialize();
    void SetRewardView(FinalScreenRewardProgressView& view);
    void Setup(bool isScoringLevel);
    void Reset();
    Sequence GetAppearAnimation();
    Sequence GetFadeAnimation(float seconds);

    void ShowInterstitial();
    // Shows a notice if there is no connection, and ends when the player has closed it.
    Task<> CheckConnection();
    bool IsRewardComplete() const;
    // Shows the progress towards the chest, and opens the chest when it is complete. If cancelled before that, the
    // chest stays due.
    Task<> ShowReward(float fadeSeconds, CancelToken token);
    // Whether an event has a result or a prize to show, or something new is to be explained.
    bool HasEventsOrTutorials() const;
    Task<> ShowEvents();
    // Call it when the screen has finished its animations: shows the banner, an offer and tutorials.
    void OnAnimationsFinished();
    void OnLeave();

private:
    Task<> OpenReward();
    void ShowTutorial();

    AdsController& _ads;
    CompleteLevelInterstitial& _interstitial;
    EventStateController& _eventState;
    Ref<FinalScreenRewardProgressView> _rewardView;
    GameRouterController& _router;
    InternetConnectionNotificationService& _connection;
    IChestRebalancer& _rebalancer;
    LevelCompletionRewardController& _reward;
    PromotionsDialogPlacementController& _promotions;
    RewardChestMechanicController& _chests;
    FinalEventButtons& _events;
    TutorialsController& _tutorials;
    bool _isRewardShown = false;
};
