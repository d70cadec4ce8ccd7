#include "game/quests/dialog/QuestsContainers.h"

#include "engine/layout/LineGroup.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/panels/Emblem.h"

namespace
{
Node& AddRowsNode(Node& list, QuestType questType)
{
    Node& node = list.AddNode(EnumName(questType) + "Quests", Place::TopRow(0));
    node.Add<VerticalGroup>(LineSettings{.Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    return node;
}
}

TimerView& AddQuestsCountdown(Node& parent, const Place& place, std::string icon, std::string timeKey)
{
    auto& timer = AddTimeWithIcon(parent.AddNode("Countdown", place), std::move(icon)).GetNode().Add<TimerView>();
    timer.SetShortFormats("Timer.Format");
    timer.SetTimeKey(std::move(timeKey));
    return timer;
}

CommonQuestsContainer& CommonQuestsContainer::Build(Node& list, QuestType questType)
{
    return AddRowsNode(list, questType).Add<CommonQuestsContainer>(questType);
}

void CommonQuestsContainer::SetupContainer()
{
    const QuestsGameConfig look;
    for (const auto& quest : _quests->GetShownQuests(Type))
    {
        QuestDialogPanelView& panel = Type == QuestType::Social
                                          ? _pool->GetFromPool<SocialQuestDialogPanelView>(GetNode())
                                          : _pool->GetFromPool<QuestDialogPanelView>(GetNode());
        panel.Setup(quest, Type == QuestType::Daily ? look.DailyQuestColorScheme : look.CommonQuestColorScheme);
        panel.OnTakeRewardClicked.Add(
            this, [panel = Ref(panel)](CommonQuestsContainer& self) { self.OnTakeReward(panel.Get()); });
        _questPanels.push_back(panel);
    }
    GetNode().SetActive(!_questPanels.empty());
}

void CommonQuestsContainer::ResetContainer()
{
    for (const auto& panel : std::exchange(_questPanels, {}))
        _pool->ReturnToPool(*panel);
}

QuestDialogPanelView* CommonQuestsContainer::GetQuestPanel(const std::string& questId) const
{
    const auto found =
        std::ranges::find(_questPanels, questId, [](const auto& panel) { return panel->Quest().QuestId; });
    return found == _questPanels.end() ? nullptr : found->Get();
}

DailyQuestsContainer& DailyQuestsContainer::Build(Node& list)
{
    Node& node = AddRowsNode(list, QuestType::Daily);
    auto& container = node.Add<DailyQuestsContainer>();
    container._questLockPanel = node.AddNode("Locked", Place::TopRow(376));
    AddEmblem(*container._questLockPanel, 8, 264, "icons/quests");
    AddQuestsCountdown(*container._questLockPanel, Place::BottomRow(96, 0, 24, 24), "icons/lock", "Quests.OpenIn");
    container._additionalPanel =
        AddQuestsCountdown(node, Place::TopRow(96), "icons/clock", "Quests.NewIn").GetNode().Parent();
    return container;
}

void DailyQuestsContainer::SetupContainer()
{
    const bool isUnlocked = _settings->IsDailyQuestsUnlocked;
    if (isUnlocked)
        CommonQuestsContainer::SetupContainer();
    else
        GetNode().SetActive(true);
    _questLockPanel->SetActive(!isUnlocked);
    _questLockPanel->FindInSubtree<TimerView>()->Initialize(_controller->LockQuestsTimer());
    _additionalPanel->SetActive(isUnlocked);
    _additionalPanel->MoveToFront();
    _additionalPanel->FindInSubtree<TimerView>()->Initialize(_controller->DailyQuestsTimer());
}
