#include "game/quests/dialog/QuestsDialogController.h"

#include "engine/input/InputController.h"
#include "engine/journeys/checks/TextCover.h"
#include "engine/layout/SafeArea.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/analytics/AppAnalytics.h"
#include "game/quests/dialog/QuestsContainers.h"
#include "game/quests/dialog/WeeklyQuestsContainer.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/screens/router/GameRouterController.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/effects/CrossFade.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/DialogPanel.h"
#include "kit/widgets/panels/List.h"

namespace
{
// By then, the rows have been laid out.
constexpr float SecondsUntilScroll = 0.2f;
constexpr float SecondsUntilTutorial = 0.5f;
constexpr float QuestTipWidth = 720;
// From the tip's left edge.
constexpr float QuestTipPointer = 600;
}

QuestsDialogController& QuestsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<QuestsDialogController>(parent, {.Title = "Quests.Title", .Height = 1480});
    dialog._list = AddList(
        dialog.Panel(), Place::Fill(20, DialogHeadHeight, 20, 14), 0,
        {.Left = 20, .Top = 28, .Right = 20, .Bottom = 32});
    Node& content = dialog._list->Content();
    dialog._weeklyQuestsContainer = WeeklyQuestsContainer::Build(*dialog._list);
    dialog._questContainers.push_back(DailyQuestsContainer::Build(content));
    dialog._goalsHeading = content.AddNode("Goals", Place::TopRow(88));
    AddLabel(
        *dialog._goalsHeading, Place::Fill(0, 24), Style::OfferTitle, "Quests.Goals", Colors::TextBlue, AlignX::Left);
    for (const QuestType type : {QuestType::Install, QuestType::Additional, QuestType::Social})
        dialog._questContainers.push_back(CommonQuestsContainer::Build(content, type));
    for (const auto& container : dialog._questContainers)
        container->OnTakeReward.Add(&dialog, &QuestsDialogController::OnTakeReward);

    dialog._counters = AddGoodsCounters(dialog);
    dialog.AddTutorial();
    return dialog;
}

void QuestsDialogController::AddTutorial()
{
    _blackScreen = AddColorRect(GetNode(), Place::Fill(), Colors::Navy.WithAlpha(0.8f)).GetNode();
    _blackScreen->SetName("Explanation");
    _blackScreen->Add<Button>();
    _blackScreen->Add<TextCover>();
    _blackScreen->SetActive(false);
    const Place abovePointer{{0.5f, 0.5f}, {0.5f, 0.5f}, {QuestTipPointer / QuestTipWidth, 0}, {}, {QuestTipWidth, 0}};
    _tip = TutorialMessage::AddTo(AddTip(*_blackScreen, abovePointer, QuestTipPointer), "Quests.Tutorial.Dialog");
}

void QuestsDialogController::Construct()
{
    _controller->OnWeeklyProgressUpdated.Add(
        this, [](QuestsDialogController& self) { self._hasWeeklyProgressChanged = true; });
}

void QuestsDialogController::OnSetup()
{
    BaseDialogController::OnSetup();
    for (auto* timer :
         {&_controller->LockQuestsTimer(), &_controller->DailyQuestsTimer(), &_controller->WeeklyQuestsTimer()})
        timer->OnTimerStart.Add(this, &QuestsDialogController::UpdateDynamicContainers);
    _settings->OnStateChanged.Add(this, &QuestsDialogController::OnStateChanged);

    _counters.AlignWithHeader(_router->CurrentRouterElement() == RouterElementType::GameLevel);
    _weeklyQuestsContainer->SetupContainer();
    for (const auto& container : _questContainers)
        container->SetupContainer();
    _goalsHeading->SetActive(std::ranges::any_of(
        _questContainers, [](const auto& one) { return one->Type != QuestType::Daily && !one->Panels().empty(); }));
    _list->SetVerticalPosition(1);
    UpdateTutorial();
    Sequence later;
    later.AppendInterval(SecondsUntilScroll)
        .AppendCallback(this, &QuestsDialogController::ScrollToCompleteQuest)
        .SetTag(_list.Get());
    _analytics->TrackQuestScreenOpenEvent();
}

void QuestsDialogController::OnDialogAnimationComplete()
{
    _weeklyQuestsContainer->UpdateWeeklyRewardStatus();
}

void QuestsDialogController::OnReset()
{
    BaseDialogController::OnReset();
    for (auto* timer :
         {&_controller->LockQuestsTimer(), &_controller->DailyQuestsTimer(), &_controller->WeeklyQuestsTimer()})
        timer->OnTimerStart.Remove(this, &QuestsDialogController::UpdateDynamicContainers);
    _settings->OnStateChanged.Remove(this, &QuestsDialogController::OnStateChanged);
    Tweens::Kill(_list.Get());
    HideTutorial().Complete();
    _hasTutorialQuest = false;
    _weeklyQuestsContainer->ResetContainer();
    for (const auto& container : _questContainers)
        container->ResetContainer();
}

void QuestsDialogController::UpdateDynamicContainers()
{
    // The reward that the tutorial explains may have been lost at the end of the day.
    if (_tutorialPanel && _tutorialPanel->Quest().QuestType == QuestType::Daily)
    {
        HideTutorial().Complete();
        _hasTutorialQuest = false;
    }
    _questContainers.front()->ResetContainer();
    _questContainers.front()->SetupContainer();
    _weeklyQuestsContainer->ResetContainer();
    _weeklyQuestsContainer->SetupContainer();
    _weeklyQuestsContainer->UpdateWeeklyRewardStatus();
    UpdateTutorial();
}

void QuestsDialogController::ScrollToCompleteQuest()
{
    // A full weekly chest has priority, and is visible at the top of the list.
    if (_hasTutorialQuest || _settings->GetState(QuestsPlayerSettings::WeeklyQuestId) == QuestStateType::GetReward)
        return;
    for (const auto& container : _questContainers)
        for (const auto& panel : container->Panels())
            if ((container->Type == QuestType::Daily || container->Type == QuestType::Additional) &&
                _settings->GetState(panel->Quest().QuestId) == QuestStateType::GetReward)
            {
                // The top of the list shows the daily quests together with the weekly chests.
                const Node& top = container->Type == QuestType::Daily ? _list->Content() : container->GetNode();
                ScrollToView(*_list, top).SetTag(_list.Get()).HoldInput(*_input, *panel);
                return;
            }
}

void QuestsDialogController::OnTakeReward(QuestDialogPanelView* panel)
{
    const QuestData& quest = panel->Quest();
    const GoodsMap reward = quest.RewardOf(_settings->GetCurrentStep(quest.QuestId));
    _hasWeeklyProgressChanged = false;
    if (!_controller->CompleteQuest(quest))
        return;
    if (panel == _tutorialPanel.Get())
    {
        _settings->IsDialogTutorialShown = true;
        HideTutorial();
    }
    panel->PlayRewardTaken(!_settings->IsQuestComplete(quest.QuestId));
    const GoodsFlight flight{
        .CoinsSpread{0.3f, 0.3f}, .CoinsPerIcon = 100, .MinCoinIcons = 10, .ItemsSpread{0.3f, 0.3f}};
    _animations->AddAnimation(
        AnimationStreamType::QuestDialog,
        FlyGoods(reward, panel->SpawnRewardPosition(), _counters.Coins.Get(), _counters.Bag.Get(), flight));
    if (_hasWeeklyProgressChanged)
        _weeklyQuestsContainer->PlayProgressAnimation();
}

void QuestsDialogController::UpdateTutorial()
{
    for (const auto& container : _questContainers)
        for (const auto& panel : container->Panels())
            if (container->Type != QuestType::Social)
                OnStateChanged(panel->Quest().QuestId);
}

void QuestsDialogController::OnStateChanged(const std::string& questId)
{
    if (_settings->IsDialogTutorialShown || _hasTutorialQuest ||
        _settings->GetState(questId) != QuestStateType::GetReward)
        return;
    for (const auto& container : _questContainers)
        if (QuestDialogPanelView* panel = container->GetQuestPanel(questId);
            panel && !std::exchange(_hasTutorialQuest, true))
            if (container->Type != QuestType::Social)
                ShowTutorial(*panel);
}

void QuestsDialogController::ShowTutorial(QuestDialogPanelView& panel)
{
    _tutorialPanel = panel;
    Sequence wait;
    wait.AppendInterval(SecondsUntilTutorial)
        .AppendCallback(
            this,
            [](QuestsDialogController& self)
            {
                self._analytics->TrackQuestTutorialShowEvent(false);
                // The row may not show the latest count yet.
                self._tutorialPanel->Quest().OnStateUpdated();
                self._tutorialStart = ScrollToView(*self._list, *self._tutorialPanel->GetNode().Parent())
                                          .AppendCallback(&self, &QuestsDialogController::HighlightTutorialPanel)
                                          .HoldInput(*self._input, *self._tip);
            });
    _tutorialStart = wait.HoldInput(*_input, *_blackScreen);
}

void QuestsDialogController::HighlightTutorialPanel()
{
    _list->SetScrollable(false);
    FadeIn(*_blackScreen);
    _tutorialPanel->SetHighlighted(true);
    _tip->FitHeight();
    _tip->GetNode().SetPosition(_blackScreen->WorldToLocal(_tutorialPanel->SpawnRewardPosition()) + Vec2{0, 112});
}

Tween QuestsDialogController::HideTutorial()
{
    _tutorialStart.Kill();
    _list->SetScrollable(true);
    const Ref<QuestDialogPanelView> panel = std::exchange(_tutorialPanel, nullptr);
    return FadeOut(*_blackScreen).OnKill(panel.Get(), [](QuestDialogPanelView& lit) { lit.SetHighlighted(false); });
}
