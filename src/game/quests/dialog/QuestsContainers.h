#pragma once

#include "game/quests/dialog/QuestDialogPanelView.h"

class QuestsController;
class QuestsManager;
class TimerView;

// The rows of one group of quests. Without any it is not seen.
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
    // Null when the quest has none.
    QuestDialogPanelView* GetQuestPanel(const std::string& questId) const;

private:
    Service<const QuestsManager> _quests;
    Service<UIElementsPool> _pool;
    std::vector<Ref<QuestDialogPanelView>> _questPanels;
};

// Says when the next quests come, and before the first when those do.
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

// A clock or a lock and a countdown beside it. The key is that of the text around the time.
TimerView& AddQuestsCountdown(Node& parent, const Place& place, std::string icon, std::string timeKey);
