#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/texts/LocalizedText.h"

// Keeps the label of its node on the number of coins that the player sees everywhere.
class CoinsCountText : public Component
{
public:
    // With a key the number stands in the place of that text.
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
