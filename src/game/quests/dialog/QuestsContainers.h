#pragma once

#include "game/quests/dialog/QuestDialogPanelView.h"

class QuestsController;
class QuestsManager;
class TimerView;

// The rows of one group of quests. Hidden if there are none.
class CommonQuestsContainer : public Component
{
public:
    static CommonQuestsContainer& Build(Node& list, QuestType questType);
    explicit CommonQuestsContainer(QuestType questType) : Type(questType) {}

    const QuestType Type;
    Event<QuestDialogPanelView*> OnTakeReward;

    virtual void SetupContainer();
    virtual void ResetContainer();

    const std::vector<Ref<QuestDialogPanelView>>& Panels() const { return _questPanels; }
    // Null if the quest has no row here.
    QuestDialogPanelView* GetQuestPanel(const std::string& questId) const;

private:
    Service<const QuestsManager> _quests;
    Service<UIElementsPool> _pool;
    std::vector<Ref<QuestDialogPanelView>> _questPanels;
};

// Also shows when the next daily quests arrive or, at the beginning, when the first ones unlock.
class DailyQuestsContainer : public CommonQuestsContainer
{
public:
    static DailyQuestsContainer& Build(Node& list);
    DailyQuestsContainer() : CommonQuestsContainer(QuestType::Daily) {}

    void SetupContainer() override;

private:
    Service<QuestsController> _controller;
    Service<const QuestsPlayerSettings> _settings;
    Ref<Node> _questLockPanel;
    Ref<Node> _additionalPanel;
};

// Adds an icon with a countdown beside it. timeKey is the key of the text around the time.
TimerView& AddQuestsCountdown(Node& parent, const Place& place, std::string icon, std::string timeKey);
