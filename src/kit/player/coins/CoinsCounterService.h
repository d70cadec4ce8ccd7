#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "engine/frame/Clocks.h"
#include "engine/tweens/Sequence.h"

#include <algorithm>
#include <optional>
#include <string>

class GlobalEventManager;
class PlayerSettings;

// The number of coins that the player sees. It never exceeds the balance, but is lower while it is still counting, or
// while the balance already includes a prize that has not been collected yet.
class CoinsCounterService : public Object, public ITickable
{
public:
    CoinsCounterService(PlayerSettings& player, GlobalEventManager& events, const Clocks& clocks);

    int CoinsCounterValue() const { return _value; }
    // Passes the displayed number as text.
    Event<std::string> OnCoinsCounterTextChanged;

    // Shows the full balance, including prizes that have not been collected yet.
    void Validate();
    // Announces coins of the balance that are now on their way to the counter. Spent coins need no announcement: they
    // have already left the balance.
    void ExpectCoins(int coins) { _expected += std::max(coins, 0); }
    // Shows all announced coins, even if some have not landed yet.
    void ShowExpectedCoins();
    // Calls ShowExpectedCoins after a delay in seconds.
    void TriggerValidationDelay(float delay);
    // Shows a number, unless PlayCounterAnimation is running.
    void SetCounterValue(int value);
    // Counts from the displayed number to the new one, and ends with all announced coins. An earlier count stops where
    // it is.
    Sequence PlayCounterAnimation(
        int deltaValue, float duration, Callback<> onStart = nullptr, Callback<> onFinish = nullptr);

    void Tick() override;

private:
    void Show(int value);
    void OnCountComplete();

    PlayerSettings& _player;
    const Clocks& _clocks;
    int _value = 0;
    // The number when all announced coins have landed.
    int64_t _expected = 0;
    Tween _counting;
    std::optional<double> _validationTime;
};
