#include "game/daily/chests/RewardView.h"

#include "game/daily/chests/RewardTargetController.h"
#include "game/daily/chests/RewardTargetView.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/progress/Bars.h"

RewardView& RewardView::Build(Node& parent, const Place& place, const MonthGoodsTargets& goodsTargets)
{
    constexpr float barLeft = 128;
    constexpr float barWidth = 784;
    Node& card = AddCard(parent, place).GetNode();
    card.SetName("StarsBar");
    auto& view = card.Add<RewardView>();
    view._star = AddImage(card, Place::Box(22, 16, 92, 92), "icons/star").GetNode();
    view._starsCount = AddLabel(card, Place::Box(18, 108, 100, 48), Style::BarNumbers);
    view._starsCount->GetNode().SetName("MonthStars");
    view._bar = AddProgressBar(card, Place::Box(barLeft, 82, barWidth, 32), BarKind::Sun);
    constexpr int count = DailyLevelConstants::StarTargetsCount;
    for (int i = 0; i < count; ++i)
    {
        const float x = barLeft + barWidth * float(i + 1) / count;
        view._targets.emplace_back(
            RewardTargetController::Build(card, Place::Box(x - 72, 8, 144, 160), i, goodsTargets));
    }
    return view;
}

void RewardView::Setup(int stars, std::vector<int> targetValues)
{
    _targetValues = std::move(targetValues);
    for (size_t i = 0; i < _targets.size(); ++i)
        _targets[i]->View().SetValue(_targetValues.at(i));
    UpdateProgress(float(stars));
    UpdateStars(stars);
}

// The chests are evenly spaced on the bar, however many stars lie between them.
void RewardView::UpdateProgress(float starsProgress)
{
    float filledSegments = 0;
    for (int from = 0; const int to : _targetValues)
    {
        filledSegments += to == from ? float(starsProgress >= float(to))
                                     : std::clamp((starsProgress - float(from)) / float(to - from), 0.f, 1.f);
        from = to;
    }
    _bar->SetValue(filledSegments / float(_targets.size()));
}

void RewardView::UpdateStars(int stars)
{
    _starsCount->SetText(std::to_string(stars));
}

void RewardView::LockTargets(int stars)
{
    for (size_t i = 0; i < _targetValues.size(); ++i)
        if (_targetValues[i] > stars)
            _targets[i]->Lock();
}
