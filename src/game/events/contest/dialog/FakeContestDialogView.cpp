#include "game/events/contest/dialog/FakeContestDialogView.h"

#include "base/geometry/ColorForms.h"
#include "engine/tweens/Tweens.h"
#include "game/events/buttons/EventMechanicTimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/progress/Bars.h"

namespace
{
constexpr ChestLook ContestChestLooks[]{
    RewardConfig::CommonRewardConfig,
    RewardConfig::ExtraRewardConfig,
    {"items/chest-coral", "items/chest-coral-open"},
};
}

float ContestBarFill(int score, int firstChestScore, int secondChestScore)
{
    const auto part = [&](double from, double to)
    { return std::clamp((score - from) / std::max(to - from, 1.0), 0.0, 1.0); };
    return float(part(0, firstChestScore) + part(firstChestScore, secondChestScore)) / 2;
}

FakeContestDialogView& FakeContestDialogView::AddTo(Node& panel)
{
    auto& view = panel.Add<FakeContestDialogView>();
    view._button = AddIconButton(panel, Place::TopLeft({104, 104}, 24, 20), "glyphs/question", Colors::Ocean);
    view._button->GetNode().SetName("InfoButton");
    view._timerObject = AddEventCountdown(panel, EventMechanicType::FakeContest);
    view._positionText = AddLabel(panel, Place::Box(40, 180, 856, 56), Style::BelowCheer);
    view._positionText->GetNode().SetName("Place");

    AddImage(panel, Place::Box(40, 256, 856, 188), "panels/plain", Colors::TileReward);
    view._bar = AddProgressBar(panel, Place::Box(72, 312, 752, 44), BarKind::Sun);
    for (const auto& [prize, x] : {std::pair{ContestPrize::FirstChest, 448.f}, {ContestPrize::SecondChest, 824.f}})
    {
        view.AddPrize(prize, panel, Place::Box(x - 56, 272, 112, 112));
        view._prizes[size_t(prize)].Threshold = AddLabel(panel, Place::Box(x - 64, 386, 128, 44), Style::HeaderLine);
    }

    AddImage(panel, Place::Box(40, 468, 856, 1040), "events/regatta-course");
    view._headline = AddLabel(panel, Place::Box(80, 520, 580, 72), Style::BelowCheer, "", Colors::Ink, AlignX::Left);
    view._laurel = AddImage(panel, Place::Box(680, 468, 176, 176), "items/laurel").GetNode();
    view.AddPrize(ContestPrize::Main, *view._laurel, Place::Center({112, 112}, {0, 8}));
    return view;
}

void FakeContestDialogView::AddPrize(ContestPrize prize, Node& parent, const Place& place)
{
    PrizeParts& parts = _prizes[size_t(prize)];
    parts.Holder = parent.AddNode(EnumName(prize), place);
    parts.Chest = AddImage(*parts.Holder, Place::Fill(), LookOf(prize).Closed);
    parts.DoneImage = AddImage(*parts.Holder, Place::Center({52, 52}, {36, -28}), "map/node-done").GetNode();
    parts.DoneImage->SetName("Done");
}

const ChestLook& FakeContestDialogView::LookOf(ContestPrize prize)
{
    return ContestChestLooks[size_t(prize)];
}

void FakeContestDialogView::UpdateView(int playerProgress, bool isExpired)
{
    const FakeContestConfig& config = _contest->Config();
    _prizes[size_t(ContestPrize::FirstChest)].Threshold->SetText(std::to_string(config.RewardChestElementCount));
    _prizes[size_t(ContestPrize::SecondChest)].Threshold->SetText(std::to_string(config.InAppChestElementCount));
    SetPositionTextVisible(false, 0);
    SetTimerVisible(true);
    SetProgress(playerProgress);
    SetChestsDone();
    SetText(*_headline, isExpired ? "Event.Regatta.Over" : "Event.Regatta.Prize");
    // There is nothing to explain about a race that is over.
    _button->GetNode().SetActive(!isExpired);
}

void FakeContestDialogView::SetProgress(int progress)
{
    const FakeContestConfig& config = _contest->Config();
    _bar->SetValue(ContestBarFill(progress, config.RewardChestElementCount, config.InAppChestElementCount));
}

void FakeContestDialogView::SetChestsDone()
{
    for (const ContestPrize prize : {ContestPrize::FirstChest, ContestPrize::SecondChest, ContestPrize::Main})
        SetPrizeDone(prize, _contest->IsDelivered(prize));
}

void FakeContestDialogView::SetPrizeDone(ContestPrize prize, bool isDone)
{
    const PrizeParts& parts = _prizes[size_t(prize)];
    parts.DoneImage->SetActive(isDone);
    parts.Chest->SetPicture(LookOf(prize).Picture(isDone));
}

Sequence FakeContestDialogView::AnimatePrizeDone(ContestPrize prize)
{
    return Sequence()
        .Append(Tween::Scale(ChestOf(prize), 1.25f, 0.4f))
        .AppendCallback(this, [prize](FakeContestDialogView& self) { self.SetPrizeDone(prize, true); })
        .Append(Tween::Scale(ChestOf(prize), 1, 0.2f))
        .AppendInterval(0.3f)
        .SetTag(this);
}

void FakeContestDialogView::SetTimerVisible(bool isVisible)
{
    _timerObject->SetActive(isVisible);
}

void FakeContestDialogView::SetPositionTextVisible(bool isVisible, int place)
{
    _positionText->GetNode().SetActive(isVisible);
    SetText(*_positionText, {"Event.Regatta.Place", ToHex(place == 1 ? Colors::KelpDeep : Colors::TextBlue), place});
}

void FakeContestDialogView::OnTimerEnd(int place)
{
    SetTimerVisible(false);
    SetPositionTextVisible(true, place);
}

void FakeContestDialogView::OnReset()
{
    Tweens::Kill(this);
    for (const PrizeParts& parts : _prizes)
        parts.Holder->SetScale(1);
}
