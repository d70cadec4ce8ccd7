#pragma once

#include "base/text/Numbers.h"
#include "game/player/coins/CoinsCounterService.h"
#include "game/widgets/Counter.h"

// Lets the counter of its node show the player's coins.
class CoinCountView : public Component
{
public:
    void Construct(CoinsCounterService& coins)
    {
        coins.OnCoinsCounterTextChanged.Add(this, &CoinCountView::Show);
        _coins = &coins;
    }
    void OnEnable() override { Show(GroupedText(_coins->CoinsCounterValue())); }

private:
    void Show(const std::string& text) { Find<Counter>()->SetText(text); }

    CoinsCounterService* _coins = nullptr;
};
