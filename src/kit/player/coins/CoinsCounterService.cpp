#include "kit/player/coins/CoinsCounterService.h"

#include "engine/tweens/Tweens.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

CoinsCounterService::CoinsCounterService(PlayerSettings& player, GlobalEventManager& events, const Clocks& clocks)
    : _player(player),
      _clocks(clocks)
{
    events.OnPlayerSettingsRestored.Add(this, &CoinsCounterService::Validate);
    Validate();
}

void CoinsCounterService::Validate()
{
    _expected = _player.CoinsCount;
    ShowExpectedCoins();
}

void CoinsCounterService::ShowExpectedCoins()
{
    _expected = std::min<int64_t>(_expected, _player.CoinsCount);
    Show(int(_expected));
}

void CoinsCounterService::TriggerValidationDelay(float delay)
{
    _validationTime = _clocks.Time() + delay;
}

void CoinsCounterService::SetCounterValue(int value)
{
    if (_counting.IsEnded())
        Show(value);
}

Sequence CoinsCounterService::PlayCounterAnimation(
    int deltaValue, float duration, Callback<> onStart, Callback<> onFinish)
{
    if (!_counting.IsEnded())
        Tweens::Kill(this);
    ExpectCoins(deltaValue);
    TriggerValidationDelay(duration + 0.1f);

    Sequence sequence;
    sequence.AppendCallback(std::move(onStart))
        .Append(Tween::Value(this, _value, _value + deltaValue, duration, &CoinsCounterService::Show))
        .AppendCallback(std::move(onFinish))
        .SetTag(this)
        .OnComplete(this, &CoinsCounterService::OnCountComplete);
    _counting = sequence;
    return sequence;
}

void CoinsCounterService::Tick()
{
    if (!_validationTime || _clocks.Time() < *_validationTime)
        return;
    ShowExpectedCoins();
    _validationTime.reset();
}

void CoinsCounterService::Show(int value)
{
    // Coins may still land after the final number is shown, and must not be counted twice.
    value = int(std::min<int64_t>({value, _expected, _player.CoinsCount}));
    if (value == _value)
        return;
    _value = value;
    OnCoinsCounterTextChanged(std::to_string(_value));
}

void CoinsCounterService::OnCountComplete()
{
    ShowExpectedCoins();
    _counting = {};
}
