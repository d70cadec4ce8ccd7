#include "game/mainlevels/finish/ReplayDailyLevelElementView.h"

void ReplayDailyLevelElementView::Setup(int levelPrice, Callback<> onButtonClick)
{
    _price->SetText(std::to_string(levelPrice));
    _onButtonClick = std::move(onButtonClick);
}

// Two quick taps pay once.
void ReplayDailyLevelElementView::OnRestart()
{
    constexpr float secondsBetweenTaps = 1.5f;
    if (_secondsToWait > 0)
        return;
    _secondsToWait = secondsBetweenTaps;
    _onButtonClick();
}
