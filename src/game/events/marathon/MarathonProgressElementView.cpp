#include "game/events/marathon/MarathonProgressElementView.h"

#include "game/events/marathon/MarathonDialogContentAnimationConfig.h"
#include "game/events/marathon/MarathonProgressElementStateConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

MarathonProgressElementView& MarathonProgressElementView::Build(Node& parent)
{
    Node& node = parent.AddNode("Step", Place::TopLeft({Width, 400}));
    auto& view = node.Add<MarathonProgressElementView>();
    view._glow = AddImage(node, Place::Box(4, 249, 200, 150), "glyphs/glow", Colors::Glow).GetNode();
    Node& card = AddCard(node, Place::Box(16, 40, 176, 216)).GetNode();
    view._reward = card;
    AddImage(node, Place::Box(86, 262, 36, 22), "panels/pointer");
    view._itemIcon = AddImage(card, Place::Top({104, 104}, 24), "");
    view._itemIcon->SetKeepsProportions(true);
    view._itemCountText = AddLabel(card, Place::TopRow(56, 134, 12, 12), Style::Counter);
    view._lock = AddImage(card, Place::TopRight({52, 52}, -8, -8), "map/lock-mark").GetNode();
    view._point = AddImage(node, Place::Box(44, 292, 120, 64), "panels/plain-pill");
    view._scoreText = AddLabel(view._point->GetNode(), Place::Fill(8, 0, 8, 0), Style::TabLabelActive);
    view._check = AddImage(view._point->GetNode(), Place::Center({44, 44}), "glyphs/check").GetNode();
    return view;
}

void MarathonProgressElementView::Setup(const MarathonStepModel& model, bool isCurrent)
{
    _model = model;
    _reward->SetScale(1);
    _itemIcon->SetPicture(MarathonProgressElementStateConfig::GetItemSprite(model.Reward));
    _itemCountText->SetText(std::to_string(model.Count));
    _scoreText->SetText(std::to_string(model.Points));
    UpdateState(isCurrent ? MarathonProgressElementState::Opened : model.State);
}

Sequence MarathonProgressElementView::AnimateSwitchToOpen()
{
    using Self = MarathonProgressElementView;
    constexpr MarathonDialogContentAnimationConfig config;
    const auto tick = [](Self& self)
    {
        self.UpdatePointState(MarathonProgressElementState::Completed);
        self._sounds->PlaySound(AudioName::MarathonRewardDone);
    };
    Sequence half;
    half.AppendInterval(config.PointPunchDuration / 2).AppendCallback(this, tick);
    Sequence sequence;
    return sequence.Append(Tween::PunchPosition(_point->GetNode(), config.PointPunchValue, config.PointPunchDuration))
        .Join(half)
        .AppendInterval(config.PointToElementInterval)
        .Append(Tween::Scale(*_reward, config.ElementScaleUpValue, config.ElementScaleUpDuration)
                    .SetEase(config.ElementScaleUpEase))
        .AppendCallback(this, [](Self& self) { self.UpdateState(MarathonProgressElementState::Completed); })
        .Append(Tween::Scale(*_reward, 1, config.ElementScaleDownDuration).SetEase(config.ElementScaleDownEase));
}

void MarathonProgressElementView::UpdateState(MarathonProgressElementState state)
{
    const MarathonProgressElementColors& look = MarathonProgressElementStateConfig::GetColors(state);
    _reward->Find<Image>()->SetPicture(look.Card);
    _itemIcon->GetNode().SetOpacity(look.ItemOpacity);
    _itemCountText->SetColor(look.CountTextColor);
    _lock->SetActive(state == MarathonProgressElementState::Closed);
    UpdatePointState(state);
}

void MarathonProgressElementView::UpdatePointState(MarathonProgressElementState state)
{
    const MarathonProgressElementColors& look = MarathonProgressElementStateConfig::GetColors(state);
    const bool isCompleted = state == MarathonProgressElementState::Completed;
    _point->SetColor(look.PointColor);
    _glow->SetActive(state == MarathonProgressElementState::Opened);
    _scoreText->SetColor(look.PointTextColor);
    _scoreText->GetNode().SetActive(!isCompleted);
    _check->SetActive(isCompleted);
}
