#pragma once

#include "game/events/contest/FakeContestEventController.h"
#include "kit/dialogs/BaseDialogController.h"

class EventMachineController;
class FakeContestDialogTutorialView;
class FakeContestDialogView;
class FakeContestMemberController;
class GameRouterController;
class IUserProfileProvider;
class ProfileAvatarsConfig;
class RewardChestMechanicController;

// Shows the race, ends it when its time is over, and hands out the chests that are due, one after another.
class FakeContestDialogController : public BaseDialogController
{
public:
    static FakeContestDialogController& Build(Node& parent);

    // Call it right after opening the dialog, which then only hands out the prizes that are due and closes. The task
    // ends when the dialog is gone.
    Task<> DoOnGetRewardScreenAction();

    bool IsCancelable() const override;
    bool IsStayBanner() const override;
    void OnSetup() override;
    void OnReset() override;

private:
    void ShowDialog(Callback<> onComplete) override;
    std::optional<AudioName> GetShowDialogAudioName() const override;
    void OnDialogAnimationComplete() override;
    void OnEventChanged();
    void UpdateDialog();
    void UpdateMembers();
    bool CanShowTutorial() const
    {
        return _contest->IsEventStarted() && !_contest->IsExpired() && !_closesAfterRewards;
    }
    void ShowTutorial();

    void StartPrizeSequence();
    void ShowNextPrize();
    void DeliverPrize(ContestPrize prize);
    void EndPrizeSequence();

    Service<FakeContestEventController> _contest;
    Service<FakeContestPlayerSettings> _settings;
    Service<EventMachineController> _machine;
    Service<RewardChestMechanicController> _chests;
    Service<GameRouterController> _router;
    Service<IUserProfileProvider> _profile;
    Service<const ProfileAvatarsConfig> _avatars;
    Service<AppAnalytics> _analytics;
    Ref<FakeContestDialogView> _view;
    Ref<FakeContestDialogTutorialView> _tutorialView;
    std::vector<Ref<FakeContestMemberController>> _members;
    bool _closesAfterRewards = false;
    bool _isFullyShown = false;
    bool _isPrizeSequenceRunning = false;
};
