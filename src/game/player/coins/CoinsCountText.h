#pragma once

#include "engine/drawing/Label.h"
#include "game/player/coins/CoinsCounterService.h"

// Keeps the label of its node on the number of coins that the player sees everywhere.
class CoinsCountText : public Component
{
public:
    void Construct(CoinsCounterService& counter)
    {
        _counter = &counter;
        counter.OnCoinsCounterTextChanged.Add(this, &CoinsCountText::UpdateCoinsCount);
    }
    void OnCreate() override { UpdateCoinsCount(std::to_string(_counter->CoinsCounterValue())); }

private:
    void UpdateCoinsCount(std::string value) { Find<Label>()->SetText(std::move(value)); }

    CoinsCounterService* _counter = nullptr;
};
