#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "engine/frame/Clocks.h"
#include "engine/tweens/Sequence.h"

#include <optional>
#include <string>

class GlobalEventManager;
class PlayerSettings;

// The number of coins that the player sees. While it counts up it lags behind the balance, but never exceeds it.
class CoinsCounterService : public Object, public ITickable
{
public:
    static constexpr float CountAnimationDuration = 0.5f;

    CoinsCounterService(PlayerSettings& player, GlobalEventManager& events, const Clocks& clocks);

    int CoinsCounterValue() const { return _value; }
    // The shown number as text.
    Event<std::string> OnCoinsCounterTextChanged;

    // Shows the balance.
    void Validate();
    // Shows the balance after a while, in seconds.
    void TriggerValidationDelay(float delay);
    // Shows a number, unless the counter is counting.
    void SetCounterValue(int value);
    // Counts on from the shown number and ends on the balance. An earlier count stops where it is.
    Sequence PlayCounterAnimation(
        int deltaValue, float duration, Callback<> onStart = nullptr, Callback<> onFinish = nullptr);

    void Tick() override;

private:
    void Show(int value);
    void OnCountComplete();

    PlayerSettings& _player;
    const Clocks& _clocks;
    int _value = 0;
    Tween _counting;
    std::optional<double> _validationTime;
};
