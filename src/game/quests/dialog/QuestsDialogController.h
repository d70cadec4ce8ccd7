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
class QuestsManager;
class QuestsPlayerSettings;
class ScrollView;
class TutorialMessage;
class WeeklyQuestsContainer;

// All quests in one list: the chests of the week, the quests of the day, and the goals. Rewards are taken here.
class QuestsDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static QuestsDialogController& Build(Node& parent);
    void Construct(
        QuestsController& controller, const QuestsManager& quests, QuestsPlayerSettings& settings,
        AnimationsManager& animations, InputController& input, const GameRouterController& router,
        AppAnalytics& analytics);

    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;

private:
    void AddTutorial();
    // A day or a week has begun.
    void UpdateDynamicContainers();
    void ScrollToCompleteQuest();
    void OnTakeReward(QuestDialogPanelView* panel);

    // The first reward of all is explained.
    void UpdateTutorial();
    void OnStateChanged(const std::string& questId);
    void ShowTutorial(QuestDialogPanelView& panel);
    void LiftTutorialPanel();
    void HideTutorial(bool isAnimated);

    QuestsController* _controller = nullptr;
    const QuestsManager* _quests = nullptr;
    QuestsPlayerSettings* _settings = nullptr;
    AnimationsManager* _animations = nullptr;
    InputController* _input = nullptr;
    const GameRouterController* _router = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<ScrollView> _list;
    Ref<WeeklyQuestsContainer> _weeklyQuestsContainer;
    // The daily one first.
    std::vector<Ref<CommonQuestsContainer>> _questContainers;
    Ref<Node> _goalsHeading;
    GoodsCounters _counters;
    Ref<Node> _blackScreen;
    Ref<TutorialMessage> _tip;

    bool _hasTutorialQuest = false;
    Ref<QuestDialogPanelView> _tutorialPanel;
    Tween _tutorialStart;
    bool _hasWeekCounted = false;
};
