#include "game/mainlevels/finish/FinalScreenFeatures.h"

#include "game/advertising/AdsController.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/connection/InternetConnectionNotificationService.h"
#include "game/daily/starday/finish/EventStateController.h"
#include "game/events/buttons/ScheduleEventsButtonAnimator.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/contest/FakeContestButtons.h"
#include "game/placements/DialogPlacementType.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/levels/FinalScreenRewardProgressView.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/BaseDialogController.h"

void FinalScreenFeatures::Initialize()
{
    _eventState.Initialize();
}

void FinalScreenFeatures::SetRewardView(FinalScreenRewardProgressView& view)
{
    _rewardView = view;
}

void FinalScreenFeatures::Setup(bool isScoringLevel)
{
    _eventState.SetupState();
    _events.OnSetup();
    _events.Find<ScheduleEventsButtonAnimator>()->Hide();
    _isRewardShown = isScoringLevel && _reward.IsUnlock();
    if (_isRewardShown)
        _rewardView->EnableView();
    else
        _rewardView->DisableView();
}

void FinalScreenFeatures::Reset()
{
    _events.OnReset();
}

Sequence FinalScreenFeatures::GetAppearAnimation()
{
    return Sequence().Append(_events.Find<ScheduleEventsButtonAnimator>()->GetEndGameAppearAnimation());
}

Sequence FinalScreenFeatures::GetFadeAnimation(float seconds)
{
    Sequence sequence;
    return sequence.Append(_events.Find<ScheduleEventsButtonAnimator>()->GetEndGameFadeAnimation())
        .Join(_rewardView->GetFadeAnimation(seconds));
}

void FinalScreenFeatures::ShowInterstitial()
{
    _interstitial.ShowAdMainLevel();
}

Task<> FinalScreenFeatures::CheckConnection()
{
    return _connection.TriggerCheckInternet();
}

bool FinalScreenFeatures::IsRewardComplete() const
{
    return _isRewardShown && _reward.IsComplete();
}

Task<> FinalScreenFeatures::ShowReward(float fadeSeconds, CancelToken token)
{
    if (!_isRewardShown)
        co_return;
    co_await _rewardView->GetAppearAnimation(fadeSeconds).Wait(token);
    co_await _rewardView->PlayUpdateViewAnimation().Wait(token);
    if (!IsRewardComplete())
        co_return;
    co_await _rewardView->GetFadeAnimation(fadeSeconds).Wait(token);
    // The progress may have been replaced by a restored game during the animation.
    if (IsRewardComplete())
        co_await OpenReward();
}

Task<> FinalScreenFeatures::OpenReward()
{
    const bool isMain = _chests.IsRewardChestInSequenceMain();
    const RewardChestConfig& chest = _reward.RewardConfig(isMain ? GetBonusType::RewardedVideo : GetBonusType::InApp);
    const auto rebalanced = _rebalancer.RebalanceReward(
        isMain ? ResourceBalanceMechanicType::LevelCompletionRewarded
               : ResourceBalanceMechanicType::LevelCompletionInApp,
        chest);

    RewardScreenController& screen = _chests.GetRewardScreenInSequence<ChestRewardContentScreenView>(
        rebalanced ? rebalanced : _chests.CreateChest(chest), CurrencySourceType::Core,
        RewardedPlacements::RewardChestInCompleteLevels);
    const Task<> hidden = screen.UntilHidden();
    // Removes the chest's card behind the reward screen, where the other cards can close the gap unseen.
    screen.ShowScreen(
        _rewardView->RewardChestPosition(), CurrencySourceType::Core, CurrencyMonetizationType::Free, true,
        {_rewardView.Get(), &FinalScreenRewardProgressView::DisableView});
    _reward.OnChestDelivered();
    return hidden;
}

bool FinalScreenFeatures::HasEventsOrTutorials() const
{
    return _events.HasFinalScreenAction() || _tutorials.HasAnyTutorial(ShowTutorialEventType::OnEndLevel);
}

Task<> FinalScreenFeatures::ShowEvents()
{
    return _events.DoFinalScreenAction();
}

void FinalScreenFeatures::OnAnimationsFinished()
{
    if (_router.IsBannerAvailable())
        _ads.Banner().Show(BannerPlacements::FinalScreen, true);
    if (BaseDialogController* offer = _promotions.TriggerAndMemorizePlacement(DialogPlacementType::FinalScreen))
        offer->OnClosed.Add(this, &FinalScreenFeatures::ShowTutorial);
    else
        ShowTutorial();
    _events.FindButton<FakeContestMainScreenButtonView>()->SetCanUpdatePlace(true);
}

void FinalScreenFeatures::ShowTutorial()
{
    _tutorials.ShowTutorial(ShowTutorialEventType::OnEndLevel, false);
}

void FinalScreenFeatures::OnLeave()
{
    _ads.Banner().Hide();
}
