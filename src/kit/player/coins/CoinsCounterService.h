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

// The number of coins that the player sees. It never exceeds the balance, but lags behind it while it counts, and while
// a prize that is paid has yet to be collected.
class CoinsCounterService : public Object, public ITickable
{
public:
    static constexpr float CountAnimationDuration = 0.5f;

    CoinsCounterService(PlayerSettings& player, GlobalEventManager& events, const Clocks& clocks);

    int CoinsCounterValue() const { return _value; }
    // The shown number as text.
    Event<std::string> OnCoinsCounterTextChanged;

    // Shows the balance, also what has yet to be collected.
    void Validate();
    // So many coins of the balance set out for the counter. Those that are spent leave with the balance.
    void Expect(int coins) { _expected += std::max(coins, 0); }
    // Shows all that have set out.
    void ShowExpected();
    // The same after a while, in seconds.
    void TriggerValidationDelay(float delay);
    // Shows a number, unless the counter is counting.
    void SetCounterValue(int value);
    // Counts on from the shown number and ends on all that have set out. An earlier count stops where it is.
    Sequence PlayCounterAnimation(
        int deltaValue, float duration, Callback<> onStart = nullptr, Callback<> onFinish = nullptr);

    void Tick() override;

private:
    void Show(int value);
    void OnCountComplete();

    PlayerSettings& _player;
    const Clocks& _clocks;
    int _value = 0;
    // Where the number ends.
    int64_t _expected = 0;
    Tween _counting;
    std::optional<double> _validationTime;
};
