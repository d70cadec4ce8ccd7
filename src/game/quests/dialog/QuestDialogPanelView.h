#pragma once

#include "engine/tweens/Sequence.h"
#include "game/quests/dialog/QuestPanelItemView.h"
#include "game/quests/dialog/QuestsGameConfig.h"
#include "game/quests/QuestData.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Chip;
class ProgressView;
class QuestsPlayerSettings;

// The row of a quest: what it asks, how far the player is, and its reward.
class QuestDialogPanelView : public PoolableUIElement
{
public:
    static QuestDialogPanelView& Build(Node& parent)
    {
        return LayOut(parent.AddNode("Quest").Add<QuestDialogPanelView>());
    }

    Event<> OnTakeRewardClicked;

    // Shows the saved state of the quest, and keeps it up to date until the row returns to the pool.
    void Setup(std::shared_ptr<QuestData> quest, const QuestsGameConfig::ColorScheme& colorScheme);
    const QuestData& Quest() const { return *_quest; }
    Vec2 SpawnRewardPosition() const { return _takeButton->GetNode().WorldCenter(); }

    // Call it after the reward was collected. The row shows that the quest is done and, if it goes on, its next target.
    void PlayRewardTaken(bool hasNextTarget);
    // A highlighted row is drawn above the layer that dims the dialog.
    void SetHighlighted(bool isHighlighted);

    void OnReset() override;

protected:
    static QuestDialogPanelView& LayOut(QuestDialogPanelView& panel);
    // The parts of the row that are visible in this state, apart from icon and description.
    virtual std::vector<Node*> PartsOf(QuestStateType state) const;

    std::shared_ptr<QuestData> _quest;
    Ref<QuestPanelItemView> _rewardView;
    Ref<QuestPanelButton> _clickableButton;
    Ref<Button> _takeButton;
    Ref<Node> _completeIcon;
    Ref<Label> _successStatusText;

private:
    void SetupProgressPanel();
    void ShowStoredState();
    void ShowState(QuestStateType state);
    void SetPartsVisibility(float visibility);
    Sequence SwitchState(QuestStateType state);
    void OnClickAction();
    void SetButtonsInteractable(bool areInteractable);

    Service<const QuestsPlayerSettings> _settings;
    QuestsGameConfig::ColorScheme _colorScheme;
    QuestStateType _state = QuestStateType::InProgress;
    Ref<Node> _highlight;
    Ref<Image> _iconBackgroundImage;
    Ref<Image> _iconForegroundImage;
    Ref<Label> _descriptionText;
    Ref<ProgressView> _progressView;
    Ref<Chip> _takeChip;
    Ref<Label> _failStatusText;
    Ref<Node> _failIcon;
};

// A row without a progress bar. It shows the reward there, next to the button.
class SocialQuestDialogPanelView : public QuestDialogPanelView
{
public:
    static SocialQuestDialogPanelView& Build(Node& parent);

protected:
    std::vector<Node*> PartsOf(QuestStateType state) const override;
};
