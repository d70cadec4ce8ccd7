#include "game/events/marathon/MarathonEventDialogContentAnimator.h"

#include "engine/nodes/Scene.h"
#include "game/events/marathon/MarathonDialogContentAnimationConfig.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/List.h"
#include "kit/widgets/progress/Bars.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float LadderMargin = 12;
}

MarathonEventDialogContentAnimator& MarathonEventDialogContentAnimator::Build(
    Node& parent, const Place& place, GoodsCounters counters)
{
    Node& tile = AddImage(parent, place, "panels/plain", Colors::TileWater).GetNode();
    ScrollView& list = AddHorizontalList(tile, Place::Fill(), 0, {.Left = LadderMargin, .Right = LadderMargin});
    auto& ladder = list.GetNode().Add<MarathonEventDialogContentAnimator>();
    ladder._counters = std::move(counters);
    ladder._scroll = list;
    list.OnScroll.Add(
        &ladder, [](MarathonEventDialogContentAnimator& self) { self._isScrolledByHand |= !self._isAnimating; });
    // The bar runs behind all steps and takes up no space between them.
    ladder._bar = AddProgressBar(list.Content().AddNode("Bar", Place::TopLeft({})), {}, BarKind::Violet);
    return ladder;
}

void MarathonEventDialogContentAnimator::Setup(const std::vector<MarathonStepModel>& steps, int score, float progress)
{
    constexpr float width = MarathonProgressElementView::Width;
    Node& content = _scroll->Content();
    _isAnimating = true;
    _count = steps.size();
    while (_elements.size() < _count)
        _elements.push_back(MarathonProgressElementView::Build(content));
    _bar->GetNode().SetPlace(Place::Box(width / 2, 308, width * float(std::max<size_t>(_count, 2) - 1), 32));
    _bar->GetNode().SetActive(_count > 1);
    _bar->SetValue(progress);

    for (size_t i = 0; i < _elements.size(); ++i)
    {
        _elements[i]->GetNode().SetActive(i < _count);
        if (i >= _count)
            continue;
        _elements[i]->Setup(steps[i], (i == 0 ? 0 : steps[i - 1].Points) <= score && score < steps[i].Points);
    }
    content.GetScene().Layout(GetNode());
    _scroll->StopMovement();
    // A new marathon is shown from its first step, not from where the player left the previous one.
    if (steps.empty() || steps.front().State != MarathonProgressElementState::Completed)
    {
        SetScrollToElement(0);
        _isScrolledByHand = false;
    }
}

Sequence MarathonEventDialogContentAnimator::AnimateElements(float currentProgress, float progressElementsDelta)
{
    using Self = MarathonEventDialogContentAnimator;
    constexpr MarathonDialogContentAnimationConfig config;
    Sequence sequence;
    float scrolled = _scroll->NormalizedPosition().X;
    float filled = _bar->Value();
    bool hasOpened = false;
    size_t i = 0;
    for (; i < _count && _elements[i]->Model().State != MarathonProgressElementState::Closed; ++i)
    {
        if (_elements[i]->Model().State == MarathonProgressElementState::Completed)
            continue;
        hasOpened = true;
        const float target = CalculateScrollRectValue(i);
        if (target != scrolled)
            sequence.Append(AnimateScrollToElement(std::exchange(scrolled, target), target, config.ScrollDuration));
        filled = progressElementsDelta * float(i);
        sequence.AppendCallback(this, &Self::PlayFillSound)
            .Append(_bar->AnimateTo(filled, config.ProgressFillDuration))
            .AppendCallback(this, [i](Self& self) { self.AnimateGetReward(i); })
            .Append(_elements[i]->AnimateSwitchToOpen())
            .AppendInterval(config.DelayForParticles);
    }
    if (!hasOpened && i < _count && !_isScrolledByHand && CalculateScrollRectValue(i) != scrolled)
    {
        const float seconds = config.ScrollDuration * (config.ScrollElementCountFactor * float(i / 10) + 1);
        sequence.Append(AnimateScrollToElement(scrolled, CalculateScrollRectValue(i), seconds));
    }
    sequence.AppendInterval(0.15f);
    if (std::abs(filled - currentProgress) > 1e-4f)
        sequence.AppendCallback(this, &Self::PlayFillSound)
            .Append(_bar->AnimateTo(currentProgress, config.ProgressFillDuration));
    return sequence.AppendCallback(this, [](Self& self) { self._isAnimating = false; });
}

void MarathonEventDialogContentAnimator::SetScrollToElement(size_t elementId)
{
    _scroll->StopMovement();
    _scroll->SetHorizontalPosition(CalculateScrollRectValue(elementId));
}

float MarathonEventDialogContentAnimator::CalculateScrollRectValue(size_t elementId) const
{
    const float window = GetNode().Size().X;
    const float scrollRange = _scroll->Content().Size().X - window;
    const float middle = LadderMargin + MarathonProgressElementView::Width * (float(elementId) + 0.5f);
    return scrollRange <= 0 ? 0 : std::clamp((middle - window / 2) / scrollRange, 0.f, 1.f);
}

Tween MarathonEventDialogContentAnimator::AnimateScrollToElement(float from, float to, float duration)
{
    return Tween::Value(_scroll, from, to, duration, &ScrollView::SetHorizontalPosition);
}

void MarathonEventDialogContentAnimator::AnimateGetReward(size_t elementId)
{
    const MarathonProgressElementView& element = *_elements[elementId];
    FlyGoods(
        {{element.Model().Reward, element.Model().Count}}, element.RewardsStartTransform().WorldCenter(),
        _counters.Coins.Get(), _counters.Bag.Get(), {.CoinsSpread{0.45f, 0.45f}, .ItemsSpread{0.45f, 0.45f}});
}

void MarathonEventDialogContentAnimator::PlayFillSound()
{
    _sounds->PlaySound(AudioName::MarathonProgressFill);
}
