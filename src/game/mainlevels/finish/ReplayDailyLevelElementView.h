#pragma once

#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "game/play/finish/FinalScreenElementView.h"

// Offers to play a daily level once more, for coins.
class ReplayDailyLevelElementView : public FinalScreenElementView
{
public:
    ReplayDailyLevelElementView(Label& price, Button& restart, Label* text = nullptr)
        : FinalScreenElementView(text),
          _price(price),
          _restart(restart)
    {
    }

    void OnCreate() override
    {
        Hide();
        _restart->OnClick.Add(this, &ReplayDailyLevelElementView::OnRestart);
    }
    void Setup(int levelPrice, Callback<> onButtonClick);
    void OnUpdate(float seconds) override { _secondsToWait -= seconds; }

private:
    void OnRestart();

    Ref<Label> _price;
    Ref<Button> _restart;
    Callback<> _onButtonClick;
    float _secondsToWait = 0;
};
