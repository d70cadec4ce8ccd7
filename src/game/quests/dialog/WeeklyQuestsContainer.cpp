#include "game/quests/dialog/WeeklyQuestsContainer.h"

#include "base/log/GameExceptions.h"
#include "engine/input/InputController.h"
#include "engine/tweens/AnimationsManager.h"
#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/quests/dialog/QuestsContainers.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/List.h"
#include "kit/widgets/progress/Bars.h"

namespace
{
constexpr float HalfSlicedImageProgress = 0.5f;
constexpr ChestLook FirstWeeklyChest{"items/chest-teal", "items/chest-teal-open"};
constexpr ChestLook FullWeeklyChest{"items/chest-coral", "items/chest-coral-open"};
}

float WeeklyProgress::GetProgress(const WeeklyQuestConfig& config) const
{
    if (IsFullStepPassed())
        return 1;
    const int target = IsFirstStepPassed() ? config.LastRewardStep : config.FirstRewardStep;
    return HalfSlicedImageProgress *
           (float(IsFirstStepPassed()) + std::clamp(float(Progress) / float(target), 0.f, 1.f));
}

WeeklyQuestsContainer& WeeklyQuestsContainer::Build(ScrollView& list)
{
    Node& node = list.Content().AddNode("WeeklyChest", Place::TopRow(284));
    auto& week = node.Add<WeeklyQuestsContainer>();
    week._list = list;
    AddImage(node, Place::Fill(0, 0, 0, 16), "panels/plain", Colors::TileReward);
    AddLabel(node, Place::Box(32, 16, 520, 64), Style::BelowCheer, "Quests.Week", Colors::Ink, AlignX::Left);
    week._timerView = AddQuestsCountdown(node, Place::Box(576, 16, 264, 64), "icons/clock", "");
    week._timerPanel = week._timerView->GetNode().Parent();
    week._completeText =
        AddLabel(node, Place::Box(32, 212, 792, 48), Style::HeaderLine, "Quests.Week.Complete", Colors::KelpDeep)
            .GetNode();

    week._bar = AddProgressBar(node, Place::Box(32, 124, 744, 44), BarKind::Sun);
    week._firstStepChestView = WeeklyQuestChestView::Build(node, Place::Box(348, 86, 112, 112), FirstWeeklyChest);
    week._fullStepChestView = WeeklyQuestChestView::Build(node, Place::Box(712, 86, 112, 112), FullWeeklyChest);
    return week;
}

void WeeklyQuestsContainer::SetupContainer()
{
    _config = _document->GetConfigData().WeeklyQuestConfig;
    GetNode().SetActive(_settings->IsDailyQuestsUnlocked && _config.IsOffered());
    if (!GetNode().IsActive())
        return;
    _timerView->Initialize(_controller->WeeklyQuestsTimer());
    UpdateProgress();
}

void WeeklyQuestsContainer::ResetContainer()
{
    Tweens::Kill(this);
}

WeeklyProgress WeeklyQuestsContainer::SavedProgress() const
{
    const std::string id = QuestsPlayerSettings::WeeklyQuestId;
    return {_settings->GetState(id), _settings->GetProgress(id), _settings->GetCurrentStep(id)};
}

void WeeklyQuestsContainer::UpdateProgress()
{
    _shown = SavedProgress();
    const bool isFirstPassed = _shown.IsFirstStepPassed();
    const bool isFullPassed = _shown.IsFullStepPassed();
    const bool isComplete = _shown.State == QuestStateType::Complete;
    _firstStepChestView->UpdateCollectIcon(isFirstPassed);
    _firstStepChestView->UpdateProgressView(isFirstPassed, !isFirstPassed);
    _fullStepChestView->UpdateCollectIcon(isComplete);
    _fullStepChestView->UpdateProgressView(isFullPassed, isFirstPassed != isFullPassed);
    UpdateProgressTexts();
    _bar->SetValue(_shown.GetProgress(_config));
    _timerPanel->SetActive(!isComplete);
    _timerPanel->SetOpacity(1);
    _completeText->SetActive(isComplete);
    _completeText->SetOpacity(1);
}

void WeeklyQuestsContainer::UpdateProgressTexts()
{
    // Once a chest is full, the saved count is already that of the next chest.
    const bool isFull = _shown.State == QuestStateType::GetReward;
    _firstStepChestView->UpdateProgressText(
        isFull ? _config.FirstRewardStep : _shown.Progress, _config.FirstRewardStep);
    _fullStepChestView->UpdateProgressText(
        _shown.IsFullStepPassed() ? _config.LastRewardStep : _shown.Progress, _config.LastRewardStep);
}

void WeeklyQuestsContainer::PlayProgressAnimation()
{
    if (!GetNode().IsActiveInTree() || _shown.State == QuestStateType::Complete)
        return;
    const WeeklyProgress before = std::exchange(_shown, SavedProgress());
    Sequence sequence;
    sequence.Append(_bar->AnimateTo(_shown.GetProgress(_config), QuestsAnimationConfig::ChestProgressFillDuration))
        .AppendCallback(this, &WeeklyQuestsContainer::UpdateProgressTexts);
    if (_shown.State != before.State)
        sequence.Append(ChestOf(_shown.Step).GetProgressTransitionAnimation());
    _animations->AddAnimation(AnimationStreamType::QuestDialog, sequence.SetTag(this).HoldInput(*_input, *this));
    UpdateWeeklyRewardStatus();
}

void WeeklyQuestsContainer::UpdateWeeklyRewardStatus()
{
    if (!GetNode().IsActiveInTree() || SavedProgress().State != QuestStateType::GetReward)
        return;
    // Input is held because a reward that the player collects before the full chest has opened would not count towards
    // the next chest.
    const Sequence scroll = ScrollToView(*_list, GetNode());
    scroll.AppendCallback(this, &WeeklyQuestsContainer::ShowChestReward).SetTag(this).HoldInput(*_input, *this);
    _animations->AddAnimation(AnimationStreamType::QuestDialog, scroll);
}

void WeeklyQuestsContainer::ShowChestReward()
{
    // While the list was scrolling, the chest may have been handed out, or the week may have ended.
    const WeeklyProgress week = SavedProgress();
    if (week.State != QuestStateType::GetReward)
        return;
    try
    {
        const WeeklyQuestChestView& chest = ChestOf(week.Step);
        const auto goods = _rewardChestController->CreateChest(
            _config.RewardConfig.At(week.Step < 1 ? GetBonusType::RewardedVideo : GetBonusType::InApp));
        TrackQuestCompleted(week.Step);
        auto& screen = _rewardChestController->GetRewardScreen<ChestRewardContentScreenView>(
            goods, CurrencySourceType::Meta, RewardedPlacements::RewardChestInWeeklyQuest);
        screen.OnHide.Add(this, [step = week.Step](WeeklyQuestsContainer& self) { self.OnChestTaken(step); });
        screen.ShowScreen(
            chest.Look, chest.GetNode().WorldCenter(), CurrencySourceType::Meta, CurrencyMonetizationType::Free, true);
    }
    catch (const std::exception& error)
    {
        throw KV_DebugDataHelperException(
            {{"_config.WeeklyQuestConfig.RewardConfig", WriteRecord(_config.RewardConfig)}}, error);
    }
    _controller->CompleteWeeklyQuest();
}

void WeeklyQuestsContainer::TrackQuestCompleted(int step) const
{
    _analytics->TrackWeeklyQuestCompleted(std::min(step, 1) + 1);
    if (step > 0)
        _analytics->TrackWeeklyAllQuestCompleted();
}

void WeeklyQuestsContainer::OnChestTaken(int step)
{
    UpdateProgress();
    // The week may have ended while the player was opening the chest.
    if (!GetNode().IsActiveInTree() || !_shown.IsFirstStepPassed())
        return;
    ChestOf(step).GetDoneIconAppearAnimation().SetTag(this);
    if (_shown.State == QuestStateType::Complete)
        PlaySwitchCompleteView();
}

void WeeklyQuestsContainer::PlaySwitchCompleteView()
{
    constexpr float seconds = QuestsAnimationConfig::AdditionalSwitchViewDuration;
    _timerPanel->SetActive(true);
    _completeText->SetOpacity(0);
    Sequence change;
    change.Append(Tween::Fade(_timerPanel, 0, seconds))
        .Append(Tween::Fade(_completeText, 1, seconds))
        .AppendCallback(this, [](WeeklyQuestsContainer& self) { self._timerPanel->SetActive(false); })
        .SetTag(this);
}
