#include "game/rewards/moneybox/dialogs/MoneyBoxPanels.h"

#include "engine/drawing/shapes/ParticleView.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "kit/time/timers/RealTimeTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/Bars.h"
#include "kit/widgets/progress/Counter.h"

#include <algorithm>

MoneyBoxCoinsView& MoneyBoxCoinsView::Build(Node& parent, const Place& place)
{
    Counter& counter = AddCounter(parent, place, "icons/coin");
    Node& root = counter.GetNode();
    root.SetName("StoredCoins");
    auto& view = root.Add<MoneyBoxCoinsView>();
    view._counter = counter;
    view._doneImage = AddImage(root, Place::Center({64, 64}), "glyphs/check", Colors::KelpDeep);
    return view;
}

void MoneyBoxCoinsView::UpdateView(const MoneyBoxInfo& info)
{
    ShowCoins(info.StoredCoins);
    SetDone(false);
}

void MoneyBoxCoinsView::ShowCoins(int coins)
{
    _shownCoins = coins;
    _counter->SetNumber(coins);
}

void MoneyBoxCoinsView::SetDone(bool isDone)
{
    _counter->Number().SetAlpha(isDone ? 0 : 1);
    _counter->Icon().SetAlpha(isDone ? 0 : 1);
    _doneImage->SetAlpha(0);
    _doneImage->GetNode().SetActive(isDone);
}

Sequence MoneyBoxCoinsView::PlayCompleteAnimation(float duration)
{
    Sequence sequence;
    return sequence.Append(Tween::Alpha(_counter->Number(), 0, duration / 2))
        .Join(Tween::Alpha(_counter->Icon(), 0, duration / 2))
        .AppendCallback(this, [](MoneyBoxCoinsView& self) { self.SetDone(true); })
        .Append(Tween::Alpha(_doneImage, 1, duration / 2));
}

Sequence MoneyBoxCoinsView::PlayResetAnimation(float duration)
{
    const auto hide = [](MoneyBoxCoinsView& self)
    {
        self.GetNode().SetActive(false);
        self.GetNode().SetOpacity(1);
    };
    Sequence sequence;
    return sequence.Append(Tween::Value(this, _shownCoins, 0, duration, &MoneyBoxCoinsView::ShowCoins))
        .Join(Tween::Fade(this, 0, duration))
        .AppendCallback(this, hide);
}

MoneyBoxImagesView& MoneyBoxImagesView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Images", place);
    auto& view = root.Add<MoneyBoxImagesView>();
    AddImage(root, Place::Center({640, 640}, {0, -24}), "glyphs/glow", Colors::Glow);
    view._pigView = MoneyBoxPigView::Build(root, Place::Fill());

    const auto addStack = [&](const char* picture, float size, float x, float bottom)
    { view._coinStacks.push_back(AddImage(root, Place::Bottom({size, size}, bottom, x), picture).GetNode()); };
    addStack("items/coins-1", 128, -168, -24);
    addStack("items/coins-2", 128, 168, -24);
    addStack("items/coins-3", 152, -304, -24);
    addStack("items/coins-4", 152, 304, -24);

    const ParticleStyle glitter{
        .Picture = "icons/star",
        .Rate = 4,
        .ShapeSize = {640, 320},
        .Life = {1, 1.6f},
        .Speed = {10, 40},
        .Direction = {70, 110},
        .Size = {24, 44}};
    view._coinParticleEffect = root.AddNode("Glitter").Add<ParticleView>(glitter);
    return view;
}

void MoneyBoxImagesView::UpdateView(const MoneyBoxInfo& info, const MoneyBoxImagesViewSettings& settings)
{
    Show(info.Config.Id, settings);
}

void MoneyBoxImagesView::Show(const std::string& id, const MoneyBoxImagesViewSettings& settings)
{
    _pigView->Setup(id, settings.IsDecorationEnabled, true);
    _coinParticleEffect->GetNode().SetActive(settings.IsParticleEnabled);
    if (settings.IsParticleEnabled)
        _coinParticleEffect->Play();
    for (size_t i = 0; i < _coinStacks.size(); ++i)
        _coinStacks[i]->SetActive(int(i) < settings.CoinsStackCount);
}

Sequence MoneyBoxImagesView::PlayResetAnimation(const MoneyBoxInfo& info, float duration)
{
    Sequence sequence;
    return sequence.Append(Tween::Fade(this, 0, duration / 2))
        .AppendCallback(this, [id = info.Config.Id](MoneyBoxImagesView& self) { self.Show(id, {}); })
        .Append(Tween::Fade(this, 1, duration / 2));
}

MoneyBoxTimerView& MoneyBoxTimerView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Timer", place);
    auto& view = root.Add<MoneyBoxTimerView>();
    Node& icon = AddImage(root, Place::Left({56, 56}), "icons/clock").GetNode();
    Label& time = AddLabel(root, Place::Fill(68), Style::BarNumbers, "", Colors::Ink, AlignX::Left);
    view._timerView = time.GetNode().Add<TimerView>();
    view._timerView->SetShortFormats("Timer.Format");
    view._timerView->SetEndText("MoneyBox.View.Empty");
    view._timerView->AddTimerObject(icon);
    return view;
}

void MoneyBoxTimerView::UpdateView(const MoneyBoxInfo& info)
{
    GetNode().SetActive(info.TimerController != nullptr);
    if (info.TimerController)
        _timerView->Initialize(*info.TimerController);
}

MoneyBoxProgressTarget& MoneyBoxProgressTarget::Build(Node& bar, float x)
{
    Node& root = bar.AddNode("Target", Place::Center({}, {x, 0}));
    auto& target = root.Add<MoneyBoxProgressTarget>();
    AddImage(root, Place::Center({60, 60}), "icons/coin");
    target._doneObject = AddImage(root, Place::Center({60, 60}), "map/node-done").GetNode();
    target._coins = AddChip(root, Place::Center({}, {0, -64}), ChipKind::White, "");
    return target;
}

void MoneyBoxProgressTarget::Setup(int coins, bool isSelected, bool isDone)
{
    _coins->SetText(std::to_string(coins));
    _coins->SetKind(isSelected ? ChipKind::Sun : ChipKind::White);
    _doneObject->SetActive(isDone);
}

MoneyBoxProgressView& MoneyBoxProgressView::Build(Node& parent, const Place& place)
{
    Node& bar = AddProgressBar(parent, place, BarKind::Sun).GetNode();
    auto& view = bar.Add<MoneyBoxProgressView>();
    view._minTarget = MoneyBoxProgressTarget::Build(bar, 0);
    view._maxTarget = MoneyBoxProgressTarget::Build(bar, place.SizeDelta.X / 2 - 16);
    return view;
}

void MoneyBoxProgressView::UpdateView(const MoneyBoxInfo& info)
{
    UpdateTargets(info);
    Find<ProgressBar>()->SetValue(float(info.StoredCoins) / float(std::max(1, info.Config.Parameters.MaxCoins)));
}

// The first mark stays near the middle, so that the two never touch.
void MoneyBoxProgressView::UpdateTargets(const MoneyBoxInfo& info)
{
    const MoneyBoxConfigParameters& tier = info.Config.Parameters;
    const float share = float(tier.MinCoins) / float(std::max(1, tier.MaxCoins));
    _minTarget->GetNode().SetPosition({(share - 0.5f) * GetNode().Size().X * 0.5f, 0});
    _minTarget->Setup(tier.MinCoins, !info.IsCanTakeMoney(), info.IsCanTakeMoney());
    _maxTarget->Setup(tier.MaxCoins, info.IsCanTakeMoney() && !info.IsFull(), info.IsFull());
}

Tween MoneyBoxProgressView::PlayResetAnimation(const MoneyBoxInfo& info, float duration)
{
    UpdateTargets(info);
    return Find<ProgressBar>()->AnimateTo(0, duration);
}
