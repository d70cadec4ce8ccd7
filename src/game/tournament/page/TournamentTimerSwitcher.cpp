#include "game/tournament/page/TournamentTimerSwitcher.h"

#include "engine/drawing/text/Label.h"

TournamentTimerSwitcher& TournamentTimerSwitcher::AddTo(Label& label)
{
    label.GetNode().SetName("Time");
    label.GetNode().Add<TimerView>().SetEndText("Tournament.Badge.Soon");
    return label.GetNode().Add<TournamentTimerSwitcher>();
}

void TournamentTimerSwitcher::Initialize(ITimerController* timerController)
{
    _timerController = timerController;
    _showsHours.reset();
    TrySwitch();
}

void TournamentTimerSwitcher::TrySwitch()
{
    constexpr int secondsToSwitch = 86'400;
    if (!_timerController)
        return;
    const int seconds = _timerController->TotalSeconds();
    const bool showsHours = seconds < secondsToSwitch;
    if (std::exchange(_showsHours, showsHours) == showsHours)
        return;
    TimerView& view = *Find<TimerView>();
    view.SetShortFormats(showsHours ? Phrase() : Phrase("Timer.Format"));
    view.Initialize(*_timerController);
    view.UpdateTimer(true);
}

void TournamentTimerSwitcher::OnUpdate(float seconds)
{
    constexpr float updateInterval = 1;
    if ((_timer -= seconds) > 0)
        return;
    _timer = updateInterval;
    TrySwitch();
}
