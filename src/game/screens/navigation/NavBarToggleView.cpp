#include "game/screens/navigation/NavBarToggleView.h"

#include "kit/widgets/controls/TabBar.h"
#include "kit/widgets/panels/Chips.h"

NavBarToggleView& NavBarToggleView::Build(Node& tab, bool showsCount)
{
    auto& view = tab.Add<NavBarToggleView>();
    view._showsCount = showsCount;
    // Countdown, badge and lock belong to the icon, so that they rise with it when the tab is selected.
    Node& icon = tab.Find<TabLook>()->Icon().GetNode();
    Chip& chip = AddChip(icon, Place::Top({}, -72), ChipKind::White, "");
    chip.GetNode().SetName("Timer");
    view._timer = chip.AddCountdown();
    view._timerChip = chip.GetNode();
    view._timerChip->SetActive(false);
    view._badge = AddBadge(icon, "!");
    view._badge->GetNode().Parent()->SetPlace(Place::TopRight({60, 60}, -42, -28));
    view._lock = AddImage(icon, Place::BottomRight({44, 44}, -14, -2), "map/lock-mark").GetNode();
    view._lock->SetActive(false);
    view.SetNotification(-1);
    return view;
}

void NavBarToggleView::SetLocked(bool isLocked)
{
    _lock->SetActive(isLocked);
    Find<TabLook>()->Icon().SetGrey(isLocked);
}

void NavBarToggleView::SetNotification(int count)
{
    _badge->GetNode().Parent()->SetActive(count >= 0);
    _badge->SetText(!_showsCount ? "!" : count > 0 ? std::to_string(count) : "");
}

void NavBarToggleView::SetTimer(ITimerController& timer)
{
    _timer->Initialize(timer);
    _countdown = timer;
    timer.OnTimerStart.Add(this, [](NavBarToggleView& self) { self._timerChip->SetActive(true); });
    timer.OnTimerEnd.Add(this, [](NavBarToggleView& self) { self._timerChip->SetActive(false); });
    ShowTimerWhileItRuns();
}

void NavBarToggleView::OnPause(bool isPaused)
{
    if (!isPaused)
        ShowTimerWhileItRuns();
}

void NavBarToggleView::ShowTimerWhileItRuns()
{
    _timerChip->SetActive(_countdown && _countdown->IsUpdateTimer() && _countdown->TotalSeconds() > 0);
}
