#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/texts/LocalizedText.h"

// Shows the number of coins on the label of its node. It is the same number everywhere.
class CoinsCountText : public Component
{
public:
    // With a key, the number is inserted into that localised text.
    explicit CoinsCountText(std::string localizedStringKey = "") : _key(std::move(localizedStringKey)) {}
    void Construct() { _counter->OnCoinsCounterTextChanged.Add(this, &CoinsCountText::UpdateCoinsCount); }
    void OnCreate() override { UpdateCoinsCount(); }

private:
    void UpdateCoinsCount()
    {
        const int coins = _counter->CoinsCounterValue();
        SetText(*Find<Label>(), _key.empty() ? Phrase::Number(coins) : Phrase::Key(_key, coins));
    }

    std::string _key;
    Service<CoinsCounterService> _counter;
};
