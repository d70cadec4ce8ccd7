#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/texts/LocalizedText.h"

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
    void UpdateCoinsCount() { SetText(*Find<Label>(), Phrase::Number(_counter->CoinsCounterValue())); }

    CoinsCounterService* _counter = nullptr;
};
