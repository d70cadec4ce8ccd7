#include "game/quests/dialog/WeeklyQuestChestView.h"

WeeklyQuestChestView& WeeklyQuestChestView::Build(Node& parent, const Place& place, const ChestLook& look)
{
    Node& node = parent.AddNode("Chest", place);
    auto& view = node.Add<WeeklyQuestChestView>(look);
    view._stepBackground = AddImage(node, Place::Fill(-10, -4, -10, -10), "panels/plain");
    view._chest = AddImage(node, Place::Fill(), look.Closed);
    view._stepDoneIcon = AddImage(node, Place::Center({52, 52}, {40, -36}), "map/node-done").GetNode();
    view._stepProgressText = AddLabel(node, Place::Center({140, 44}, {0, -92}), Style::CardTitle);
    view._stepProgressText->GetNode().SetName("Progress");
    return view;
}

void WeeklyQuestChestView::UpdateCollectIcon(bool isShown)
{
    _stepDoneIcon->SetActive(isShown);
    _stepDoneIcon->SetScale(1);
    _chest->SetPicture(Look.Picture(isShown));
}

void WeeklyQuestChestView::UpdateProgressView(bool isStepPassed, bool showsProgress)
{
    _stepProgressText->GetNode().SetActive(showsProgress);
    _stepProgressText->GetNode().SetOpacity(1);
    _stepBackground->SetColor(isStepPassed ? Colors::TileToday : Colors::Paper);
}

void WeeklyQuestChestView::UpdateProgressText(int progress, int fullProgress)
{
    _stepProgressText->SetText(Format("{0}/{1}", progress, fullProgress));
}

Sequence WeeklyQuestChestView::GetProgressTransitionAnimation()
{
    constexpr float seconds = QuestsAnimationConfig::ChestProgressTransitionDuration;
    Sequence sequence;
    return sequence.Append(Tween::Color(_stepBackground, Colors::TileToday, seconds))
        .Join(Tween::Fade(_stepProgressText, 0, seconds));
}

Tween WeeklyQuestChestView::GetDoneIconAppearAnimation()
{
    UpdateCollectIcon(true);
    _stepDoneIcon->SetScale(0);
    return Tween::Scale(_stepDoneIcon, 1, QuestsAnimationConfig::ChestProgressDoneIconDuration).SetEase(Ease::OutBack);
}
