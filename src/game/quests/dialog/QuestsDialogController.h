#pragma once

#include "engine/tweens/Tween.h"
#include "game/quests/QuestType.h"
#include "game/rewards/inventory/GoodsCounters.h"
#include "kit/dialogs/BaseDialogController.h"

class AnimationsManager;
class AppAnalytics;
class CommonQuestsContainer;
class GameRouterController;
class QuestDialogPanelView;
class QuestsController;
class QuestsPlayerSettings;
class ScrollView;
class TutorialMessage;
class WeeklyQuestsContainer;

// All quests in one list: the chests of the week, the quests of the day, and the goals. Rewards are taken here.
class QuestsDialogController : public BaseDialogController
{
public:
    static QuestsDialogController& Build(Node& parent);
    void Construct();

    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;

private:
    void AddTutorial();
    // Called when a new day or week has begun.
    void UpdateDynamicContainers();
    void ScrollToCompleteQuest();
    void OnTakeReward(QuestDialogPanelView* panel);

    // Explains the player's very first reward.
    void UpdateTutorial();
    void OnStateChanged(const std::string& questId);
    void ShowTutorial(QuestDialogPanelView& panel);
    void HighlightTutorialPanel();
    // Complete() does without the fade.
    Tween HideTutorial();

    Service<QuestsController> _controller;
    Service<QuestsPlayerSettings> _settings;
    Service<AnimationsManager> _animations;
    Service<InputController> _input;
    Service<const GameRouterController> _router;
    Service<AppAnalytics> _analytics;

    Ref<ScrollView> _list;
    Ref<WeeklyQuestsContainer> _weeklyQuestsContainer;
    // The container of the daily quests comes first.
    std::vector<Ref<CommonQuestsContainer>> _questContainers;
    Ref<Node> _goalsHeading;
    GoodsCounters _counters;
    Ref<Node> _blackScreen;
    Ref<TutorialMessage> _tip;

    bool _hasTutorialQuest = false;
    Ref<QuestDialogPanelView> _tutorialPanel;
    Tween _tutorialStart;
    bool _hasWeeklyProgressChanged = false;
};
