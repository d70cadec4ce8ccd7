#include "kit/player/coins/CoinCountView.h"

#include "engine/tweens/Tweens.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/player/coins/CoinsCountText.h"
#include "kit/widgets/progress/Counter.h"

#include <algorithm>

Image& CoinCountView::CoinIconImage() const
{
    return Find<Counter>()->Icon();
}

Sequence CoinCountView::PlayCounterAnimation(
    int deltaCoinsCount, float duration, Callback<> onStart, Callback<> onFinish)
{
    return _counter->PlayCounterAnimation(deltaCoinsCount, duration, std::move(onStart), std::move(onFinish));
}

void CoinCountView::StopCounterAnimation()
{
    Tweens::Kill(this);
}

Sequence CoinCountView::CollectCoins(
    Vec2 spawnPosition, Vec2 randomOffset, int deltaCoinsAmount, int particlesCount, const Callback<>& onComplete,
    const Callback<>& onHit)
{
    const int coinsPerHit = deltaCoinsAmount / std::clamp(particlesCount, 1, MaxCoinsCountInEffect);
    const auto hit = [coinsPerHit, onHit](CoinCountView& self)
    {
        self._counter->SetCounterValue(self._counter->CoinsCounterValue() + coinsPerHit);
        onHit();
    };
    const auto end = [onComplete](CoinCountView& self)
    {
        if (self.NeedValidate)
            self._counter->ShowExpectedCoins();
        onComplete();
    };
    _counter->ExpectCoins(deltaCoinsAmount);
    // If the flight is cut short, the counter must still include its coins.
    return PlayCollectCoinsAnimation(
               GenerateSpawnPositions(spawnPosition, randomOffset, particlesCount), Callback<>(this, hit),
               Callback<>(this, end))
        .OnKill(_counter.Get(), &CoinsCounterService::ShowExpectedCoins);
}

Sequence CoinCountView::PlayCollectCoinsAnimation(
    const std::vector<Vec2>& spawnPositions, const Callback<>& onHit, const Callback<>& onComplete)
{
    constexpr float jumpPower = 1;
    auto& effect = _pool->GetFromPool<CollectCoinsEffect>(GetNode());
    const auto hit = [onHit](CoinCountView& self)
    {
        self.PlayPulseCoinIconAnimation();
        onHit();
    };
    return effect
        .PlayAnimation(
            spawnPositions, CoinIconImage().GetNode(), jumpPower, CollectCoinsEffect::HitCallback(this, hit),
            onComplete)
        .OnKill(_pool->MakeReturnCallback(effect));
}

std::vector<Vec2> CoinCountView::GenerateSpawnPositions(Vec2 spawnPosition, Vec2 offset, int coinsCount) const
{
    return Scatter(spawnPosition, offset, std::min(coinsCount, MaxCoinsCountInEffect), _pool->RandomSource);
}

void CoinCountView::PlayPulseCoinIconAnimation()
{
    constexpr float scale = 1.5f;
    constexpr float stepDuration = 0.3f;
    Node& icon = CoinIconImage().GetNode();
    Tweens::Complete(CoinIconImage());
    Sequence pulse;
    pulse.Append(Tween::Scale(icon, scale, stepDuration))
        .Append(Tween::Scale(icon, 1, stepDuration))
        .SetTag(CoinIconImage())
        .OnComplete(this, &CoinCountView::OnPulseEnd);
}

void CoinCountView::OnPulseEnd()
{
    _counter->TriggerValidationDelay(0.15f);
}

void CoinCountView::UpdateCoinsCountDelta(int delta)
{
    _counter->ExpectCoins(delta);
    _counter->SetCounterValue(_counter->CoinsCounterValue() + delta);
}

void CoinCountView::Validate()
{
    if (NeedValidate)
        _counter->Validate();
}

Counter& AddCoinCounter(Node& parent, const Place& place, bool hasPlusButton)
{
    Counter& counter = AddCounter(parent, place, "icons/coin", "0", hasPlusButton);
    counter.GetNode().SetName("CoinCounter");
    counter.Number().GetNode().Add<CoinsCountText>();
    return counter;
}

CoinCountView& AddCoinCountView(Node& parent, const Place& place, bool hasPlusButton)
{
    return AddCoinCounter(parent, place, hasPlusButton).GetNode().Add<CoinCountView>();
}
