#include "game/mainlevels/finish/ReplayDailyLevelElementView.h"

void ReplayDailyLevelElementView::Setup(int levelPrice, Callback<> onButtonClick)
{
    _price->SetText(std::to_string(levelPrice));
    _onButtonClick = std::move(onButtonClick);
}

// Ignores a second tap that follows quickly, so that the player pays only once.
void ReplayDailyLevelElementView::OnRestart()
{
    constexpr float secondsBetweenTaps = 1.5f;
    if (_secondsToWait > 0)
        return;
    _secondsToWait = secondsBetweenTaps;
    _onButtonClick();
}
