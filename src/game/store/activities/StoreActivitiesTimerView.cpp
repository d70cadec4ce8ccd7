#include "game/store/activities/StoreActivitiesTimerView.h"

#include "kit/time/timers/ITimerController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/Shapes.h"

StoreActivitiesTimerView& StoreActivitiesTimerView::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Time", place);
    auto& view = node.Add<StoreActivitiesTimerView>();
    AddImage(node, Place::Left({48, 48}), "icons/clock");
    view._time =
        AddLabel(node, Place::Fill(60), Style::CardTitle, "", Colors::InkSoft, AlignX::Left).GetNode().Add<TimerView>();
    view._time->SetDayFormats("Timer.Format");
    return view;
}

void StoreActivitiesTimerView::Initialize(ITimerController& timer)
{
    _time->Initialize(timer);
    timer.OnTimerEnd.RemoveAll(this);
    timer.OnTimerEnd.Add(this, &StoreActivitiesTimerView::OnTimerEnd);
    _time->UpdateTimer(true);
}

void StoreActivitiesTimerView::OnTimerEnd()
{
    _time->RemoveTimerController();
    _time->Text().SetText("00:00");
}

void StoreActivitiesTimerView::PlayPulseAnimation()
{
    _pulse.Kill();
    GetNode().SetScale(1);
    _pulse = Tween::Scale(this, 1.2f, 0.15f).SetEase(Ease::OutQuad).SetLoops(2, Loop::Yoyo);
}
