#include "game/quests/dialog/QuestDialogPanelView.h"

#include "engine/tweens/Tweens.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/ProgressView.h"

namespace
{
constexpr float RowHeight = 156;
constexpr float TextLeft = 136;
constexpr Vec2 RowButtonSize{240, 112};
constexpr float LookFadeSeconds = 0.3f;
// Both are counted from the tap on "Collect".
constexpr float SecondsUntilDone = 0.5f;
constexpr float SecondsUntilNextTarget = 2.5f;
constexpr float SecondsBetweenTaps = 0.5f;

Place DescriptionPlace(QuestStateType state, bool hasSecondLine)
{
    // A quest that has ended has only an icon on the right.
    const bool hasEnded = state == QuestStateType::Complete || state == QuestStateType::Fail;
    const float width = hasEnded ? 620 : 456;
    return hasSecondLine ? Place::Box(TextLeft, 12, width, 72) : Place::Box(TextLeft, 20, width, 112);
}

Label& AddSecondLine(Node& row, Phrase phrase, Color color)
{
    return AddLabel(row, Place::Box(TextLeft, 84, 560, 48), Style::HeaderLine, std::move(phrase), color, AlignX::Left);
}
}

QuestDialogPanelView& QuestDialogPanelView::LayOut(QuestDialogPanelView& panel)
{
    Node& row = panel.GetNode();
    row.SetPlace(Place::Top({856, RowHeight}));
    panel._highlight = AddImage(row, Place::Fill(-20, 0, -20, 0), "panels/plain", Colors::Paper).GetNode();
    panel._highlight->SetActive(false);
    AddColorRect(row, Place::BottomRow(2, 0, TextLeft), Colors::Divider);
    panel._iconBackgroundImage = AddImage(row, Place::Left({104, 104}), "panels/plain");
    panel._iconForegroundImage =
        AddImage(panel._iconBackgroundImage->GetNode(), Place::Center({72, 72}), "icons/quests");
    panel._descriptionText = AddLabel(row, {}, Style::BelowCheer, "", Colors::Ink, AlignX::Left);
    panel._descriptionText->GetNode().SetName("Description");
    panel._progressView = AddProgressView(row, Place::Box(TextLeft, 92, 268, 32));
    panel._progressView->GetNode().SetName("Progress");
    panel._successStatusText = AddSecondLine(row, "Quests.Done", Colors::KelpDeep);
    panel._failStatusText = AddSecondLine(row, "Quests.Failed", Colors::TextOnGrey);

    panel._rewardView = QuestPanelItemView::Build(row, Place::Right({180, 72}), Colors::Ink);
    panel._clickableButton = QuestPanelButton::Build(row, Place::Right(RowButtonSize));
    panel._clickableButton->OnClick().Add(&panel, &QuestDialogPanelView::OnClickAction);
    panel._takeButton =
        AddButton(row, Place::Right(RowButtonSize, 0, 8), Kelp, "Store.Collect", {.Name = "TakeButton"});
    panel._takeButton->OnClick.Add(&panel, [](QuestDialogPanelView& self) { self.OnTakeRewardClicked(); });
    panel._takeChip =
        AddChip(panel._takeButton->GetNode(), Place::Center({}, {0, -54}), ChipKind::White, "", "icons/coin");
    panel._completeIcon = AddImage(row, Place::Box(772, 50, 56, 56), "glyphs/check", Colors::KelpDeep).GetNode();
    panel._failIcon = AddImage(row, Place::Box(776, 54, 48, 48), "glyphs/close", Colors::TextOnGrey).GetNode();
    return panel;
}

void QuestDialogPanelView::Setup(std::shared_ptr<QuestData> quest, const QuestsGameConfig::ColorScheme& colorScheme)
{
    _quest = std::move(quest);
    _colorScheme = colorScheme;
    GetNode().SetName(_quest->QuestId);
    const QuestsGameConfig::QuestIconSettings icon = QuestsGameConfig().GetIconSettings(_quest->QuestId);
    _iconForegroundImage->SetPicture(icon.Sprite);
    _iconForegroundImage->SetColor(icon.UseColor ? colorScheme.IconForegroundColor : Colors::White);
    _iconForegroundImage->GetNode().SetSize(icon.UiSize);
    _progressView->Find<ProgressBar>()->SetKind(_quest->QuestType == QuestType::Daily ? BarKind::Sun : BarKind::Kelp);
    _quest->OnStateUpdated.Add(this, &QuestDialogPanelView::ShowStoredState);
    SetButtonsInteractable(true);
    ShowStoredState();
}

void QuestDialogPanelView::SetupProgressPanel()
{
    const std::string& id = _quest->QuestId;
    const int step = _settings->GetCurrentStep(id);
    if (!_quest->HasStep(step))
        return;
    SetText(*_descriptionText, _quest->DescriptionOf(step));
    if (_quest->HasProgress)
    {
        const int target = _quest->TargetOf(step);
        const bool isCounting = _settings->GetState(id) == QuestStateType::InProgress;
        _progressView->SetProgress(isCounting ? _settings->GetProgress(id) : target, target);
    }
    const GoodsMap reward = _quest->RewardOf(step);
    const auto [type, amount] = reward.IsEmpty() ? GoodsMap::Entry(ContainerItemType::Coins, 0) : *reward.begin();
    const std::string picture = InventoryItemsSpriteConfig::GetContainerItemSprite(type);
    const std::string text = QuestPanelItemView::AmountText(type, amount);
    _rewardView->UpdateView(picture, text);
    _clickableButton->UpdateView(picture, text);
    _takeChip->SetIcon(picture);
    _takeChip->SetText(text);
}

std::vector<Node*> QuestDialogPanelView::PartsOf(QuestStateType state) const
{
    if (state == QuestStateType::Fail)
        return {_failIcon.Get(), &_failStatusText->GetNode()};
    if (state == QuestStateType::Complete)
        return _quest->CanFail ? std::vector{_completeIcon.Get(), &_successStatusText->GetNode()}
                               : std::vector{_completeIcon.Get()};
    Node& right = state == QuestStateType::GetReward ? _takeButton->GetNode()
                  : _quest->IsClickable()            ? _clickableButton->GetNode()
                                                     : _rewardView->GetNode();
    return _quest->HasProgress ? std::vector{&right, &_progressView->GetNode()} : std::vector{&right};
}

void QuestDialogPanelView::ShowStoredState()
{
    SetupProgressPanel();
    ShowState(_settings->GetState(_quest->QuestId));
    SetPartsVisibility(1);
}

void QuestDialogPanelView::ShowState(QuestStateType state)
{
    _state = state;
    const std::vector<Node*> shown = PartsOf(state);
    for (Node* part :
         {&_progressView->GetNode(), &_rewardView->GetNode(), &_clickableButton->GetNode(), &_takeButton->GetNode(),
          _completeIcon.Get(), &_successStatusText->GetNode(), _failIcon.Get(), &_failStatusText->GetNode()})
        part->SetActive(std::ranges::count(shown, part) > 0);
    // The first part is on the right. If there is a second one, it goes below the description.
    _descriptionText->GetNode().SetPlace(DescriptionPlace(state, shown.size() > 1));
    _descriptionText->SetFit(shown.size() > 1 ? TextFit::Label : TextFit::Paragraph);

    const bool isFailed = state == QuestStateType::Fail;
    const QuestsGameConfig::ColorScheme colors = isFailed ? QuestsGameConfig().FailQuestColorScheme : _colorScheme;
    _descriptionText->SetColor(colors.DescriptionColor);
    _iconBackgroundImage->SetColor(colors.IconBackgroundColor);
    _iconForegroundImage->SetGrey(isFailed);
}

void QuestDialogPanelView::SetPartsVisibility(float visibility)
{
    for (Node* node : PartsOf(_state))
        node->SetOpacity(visibility);
    _descriptionText->GetNode().SetOpacity(visibility);
    _completeIcon->SetScale(visibility);
}

Sequence QuestDialogPanelView::SwitchState(QuestStateType state)
{
    Sequence sequence;
    return sequence.Append(Tween::Value(this, 1.f, 0.f, LookFadeSeconds, &QuestDialogPanelView::SetPartsVisibility))
        .AppendCallback(
            this,
            [state](QuestDialogPanelView& self)
            {
                if (state == QuestStateType::Complete)
                    self.ShowState(state);
                else
                    self.ShowStoredState();
                self.SetPartsVisibility(0);
            })
        .Append(Tween::Value(this, 0.f, 1.f, LookFadeSeconds, &QuestDialogPanelView::SetPartsVisibility));
}

void QuestDialogPanelView::PlayRewardTaken(bool hasNextTarget)
{
    SetButtonsInteractable(false);
    Sequence sequence;
    sequence.Insert(SecondsUntilDone, SwitchState(QuestStateType::Complete)).SetTag(this);
    if (hasNextTarget)
        sequence.Insert(SecondsUntilNextTarget, SwitchState(QuestStateType::InProgress));
    sequence.AppendCallback(this, [](QuestDialogPanelView& self) { self.SetButtonsInteractable(true); });
}

void QuestDialogPanelView::OnClickAction()
{
    SetButtonsInteractable(false);
    Sequence pause;
    pause.AppendInterval(SecondsBetweenTaps)
        .AppendCallback(this, [](QuestDialogPanelView& self) { self.SetButtonsInteractable(true); })
        .SetTag(this);
    _quest->ClickAction();
}

// Blocks only touches, so that the buttons keep their colour.
void QuestDialogPanelView::SetButtonsInteractable(bool areInteractable)
{
    _takeButton->GetNode().SetTouchable(areInteractable);
    _clickableButton->GetNode().SetTouchable(areInteractable);
}

void QuestDialogPanelView::SetHighlighted(bool isHighlighted)
{
    _highlight->SetActive(isHighlighted);
    if (isHighlighted)
        GetNode().SetLayer(Layer::Dialog, 1);
    else
        GetNode().ClearLayer();
}

void QuestDialogPanelView::OnReset()
{
    Tweens::Kill(this);
    SetHighlighted(false);
    OnTakeRewardClicked.Clear();
    if (const auto quest = std::exchange(_quest, nullptr))
        quest->OnStateUpdated.Remove(this, &QuestDialogPanelView::ShowStoredState);
}

SocialQuestDialogPanelView& SocialQuestDialogPanelView::Build(Node& parent)
{
    auto& panel = parent.AddNode("Quest").Add<SocialQuestDialogPanelView>();
    LayOut(panel);
    panel._rewardView->GetNode().SetPlace(Place::Box(TextLeft - 8, 76, 140, 64));
    return panel;
}

std::vector<Node*> SocialQuestDialogPanelView::PartsOf(QuestStateType state) const
{
    if (state == QuestStateType::Complete)
        return {_completeIcon.Get(), &_successStatusText->GetNode()};
    return {
        state == QuestStateType::GetReward ? &_takeButton->GetNode() : &_clickableButton->GetNode(),
        &_rewardView->GetNode()};
}
