#pragma once

#include "base/text/Numbers.h"
#include "engine/drawing/text/Label.h"
#include "kit/player/coins/CoinsCounterService.h"

// Keeps the label of its node on the number of coins that the player sees everywhere.
class CoinsCountText : public Component
{
public:
    void Construct(CoinsCounterService& counter)
    {
        _counter = &counter;
        counter.OnCoinsCounterTextChanged.Add(this, &CoinsCountText::UpdateCoinsCount);
    }
    void OnCreate() override { UpdateCoinsCount(); }

private:
    void UpdateCoinsCount() { Find<Label>()->SetText(GroupedText(_counter->CoinsCounterValue())); }

    CoinsCounterService* _counter = nullptr;
};
