#include "game/events/contest/dialog/FakeContestDialogController.h"

#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/contest/dialog/FakeContestDialogTutorialView.h"
#include "game/events/contest/dialog/FakeContestDialogView.h"
#include "game/events/contest/dialog/FakeContestMemberView.h"
#include "game/events/machine/EventMachineController.h"
#include "game/profile/avatars/ProfileAvatarsConfig.h"
#include "game/profile/UserProfileProvider.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/controls/Buttons.h"

FakeContestDialogController& FakeContestDialogController::Build(Node& parent)
{
    constexpr float laneHeight = 172;
    auto& dialog = AddDialog<FakeContestDialogController>(parent, {.Title = "Event.Regatta.Title", .Height = 1560});
    dialog._view = FakeContestDialogView::AddTo(dialog.Panel());
    for (int id = 0; id < ContestMembersCount; ++id)
        dialog._members.emplace_back(FakeContestMemberController::Build(
            dialog.Panel(), Place::Box(40, 646 + laneHeight * float(id), 856, laneHeight)));
    dialog._tutorialView = FakeContestDialogTutorialView::Build(dialog.Panel(), dialog._view->MainPrizeTransform());
    dialog._view->InfoButton().OnClick.Add(&dialog, &FakeContestDialogController::ShowTutorial);
    return dialog;
}

void FakeContestDialogController::OnSetup()
{
    _machine->EventChanged.Add(this, &FakeContestDialogController::OnEventChanged);
    StayWhile(_contest->WhileEventExists());
    UpdateDialog();
}

void FakeContestDialogController::OnReset()
{
    _machine->EventChanged.RemoveAll(this);
    _view->OnReset();
    _tutorialView->Close().Complete();
    _isFullyShown = _isPrizeSequenceRunning = _closesAfterRewards = false;
}

Task<> FakeContestDialogController::DoOnGetRewardScreenAction()
{
    _closesAfterRewards = true;
    _view->InfoButton().GetNode().SetActive(false);
    return Dialogs().UntilGone(*this);
}

bool FakeContestDialogController::IsCancelable() const
{
    return !_isPrizeSequenceRunning && !_tutorialView->IsShown();
}

bool FakeContestDialogController::IsStayBanner() const
{
    return _router->CurrentRouterElement() == RouterElementType::GameLevel;
}

void FakeContestDialogController::ShowDialog(Callback<> onComplete)
{
    if (_contest->IsFinalized())
        _analytics->TrackEventRegataFinalScreenOpen();
    else
        _analytics->TrackEventRegataScreenOpen();
    BaseDialogController::ShowDialog(std::move(onComplete));
}

std::optional<AudioName> FakeContestDialogController::GetShowDialogAudioName() const
{
    return _contest->IsFinalized() ? AudioName::DialogRegattaOpenFinished : AudioName::DialogRegattaOpenRegular;
}

void FakeContestDialogController::OnDialogAnimationComplete()
{
    _isFullyShown = true;
    // The race may have ended during the opening animation.
    if (_contest->IsExpired() && !_contest->IsFinalized())
        UpdateDialog();
    for (const auto& member : _members)
        member->SetSail();
    if (!_settings->IsDialogTutorialShown && CanShowTutorial())
        ShowTutorial();
    else
        StartPrizeSequence();
}

void FakeContestDialogController::OnEventChanged()
{
    // A running prize sequence checks for the end by itself before its next prize.
    if (!_isFullyShown || !IsOpened() || _isPrizeSequenceRunning || !_contest->IsExpired())
        return;
    _tutorialView->Close();
    StartPrizeSequence();
}

void FakeContestDialogController::UpdateDialog()
{
    const bool isOver = _contest->IsEventStarted() && _contest->IsExpired();
    if (isOver)
        _contest->FinalizeEvent();
    UpdateMembers();
    _view->UpdateView(_contest->GetPlayerScore(), _contest->IsExpired());
    if (isOver)
        _view->OnTimerEnd(_contest->ComputePlayerPlace());
    _analytics->TrackDebugEventRegataDialogUpdate(_contest->DescribeMembers());
}

void FakeContestDialogController::UpdateMembers()
{
    ContestRules::Members members = _contest->GetMembersData();
    const std::optional<int> leader = ContestRules::FindLeader(members);
    const int best = std::ranges::max(members, {}, &FakeContestMemberData::Score).Score;
    const int finish = std::max({best, _contest->Config().InAppChestElementCount, 1});

    for (int id = 0; id < ContestMembersCount; ++id)
    {
        FakeContestMemberData& member = members[size_t(id)];
        RegattaAvatarConfig avatar = RegattaViewConfig::GetConfig(member.AvatarId);
        if (id == _contest->PlayerId())
        {
            const UserProfile& profile = _profile->GetUserProfile();
            member.OwnViewName = profile.Name;
            avatar = {.Sprite = _avatars->GetAvatarData(profile.Avatar.Id).AvatarSprite};
        }
        FakeContestMemberController& lane = *_members[size_t(id)];
        lane.GetNode().SetActive(_contest->IsEventStarted());
        lane.OnSetup(
            RegattaViewConfig::MemberConfig(member.MemberType()), avatar, member, float(member.Score) / float(finish),
            leader == id);
    }
}

void FakeContestDialogController::ShowTutorial()
{
    if (!CanShowTutorial() || _isPrizeSequenceRunning)
        return;
    _tutorialView->OnSetup(_members[size_t(_contest->PlayerId())]->View(), _contest->Prize());
    _settings->IsDialogTutorialShown = true;
}

void FakeContestDialogController::StartPrizeSequence()
{
    _isPrizeSequenceRunning = true;
    ShowNextPrize();
}

void FakeContestDialogController::ShowNextPrize()
{
    // The dialog may have been closed while a chest covered it.
    if (!_isPrizeSequenceRunning)
        return;
    bool isShowing = false;
    const auto showNext = [&]
    {
        if (_contest->IsEventStarted() && _contest->IsExpired() && !_contest->IsFinalized())
            UpdateDialog();
        for (const ContestPrize prize : {ContestPrize::FirstChest, ContestPrize::SecondChest, ContestPrize::Main})
            if (!isShowing && _contest->IsDue(prize))
            {
                _view->AnimatePrizeDone(prize).OnComplete(
                    this, [prize](FakeContestDialogController& self) { self.DeliverPrize(prize); });
                isShowing = true;
            }
        if (!isShowing && _contest->IsEventStarted() && _contest->IsExpired())
            _contest->OnFinalDialogShown();
    };
    Guarded("regatta prizes", showNext);
    if (!isShowing)
        EndPrizeSequence();
}

// Credits the prize and marks it as delivered without a wait in between. The reward screen only shows what the player
// has got already.
void FakeContestDialogController::DeliverPrize(ContestPrize prize)
{
    if (!_contest->IsDue(prize))
        return ShowNextPrize();
    const auto deliver = [&]
    {
        constexpr auto source = CurrencySourceType::Event;
        constexpr auto placement = RewardedPlacements::None;
        const auto chest = _contest->CreateChest(prize);
        auto& screen = prize == ContestPrize::Main
                           ? _chests->GetRewardScreen<RegattaPrizeRewardContentScreenView>(chest, source, placement)
                           : _chests->GetRewardScreen<ChestRewardContentScreenView>(chest, source, placement);
        screen.OnHide.Add(this, &FakeContestDialogController::ShowNextPrize);
        screen.ShowScreen(
            FakeContestDialogView::LookOf(prize), _view->ChestOf(prize).WorldCenter(), source,
            CurrencyMonetizationType::Free, true);
        _contest->MarkDelivered(prize);
    };
    if (!Guarded("regatta prize", deliver))
        EndPrizeSequence();
}

void FakeContestDialogController::EndPrizeSequence()
{
    _isPrizeSequenceRunning = false;
    _view->SetChestsDone();
    if (_closesAfterRewards)
        Dialogs().CloseDialog(*this);
}
