#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class CoinsCounterService;
class Counter;
class UIElementsPool;

// The coin counter of a screen. Whoever gives or takes coins changes the balance first and then calls one of these:
//
//     player.TryChangeCoinsCount(100, source);
//     coins.CollectCoins(chest.WorldPosition(), {0.3f, 0.3f}, 100, 10);      // they fly in
//     coins.PlayCounterAnimation(-80, CoinsCounterService::CountAnimationDuration);
//     coins.Validate();                                                      // nothing moves
//
// The number never exceeds the balance, and grows only by what has come this way: the next prize may be paid already.
class CoinCountView : public Component
{
public:
    static constexpr int MaxCoinsCountInEffect = 25;

    // Switched off, the number stays on the coins that have landed until some time after the last one.
    bool NeedValidate = true;

    // The target of flying coins.
    Image& CoinIconImage() const;

    // The number runs without flying coins.
    Sequence PlayCounterAnimation(
        int deltaCoinsCount, float duration, Callback<> onStart = nullptr, Callback<> onFinish = nullptr);

    // Ends what moves the widget itself; the number belongs to all widgets and runs on.
    void StopCounterAnimation();

    // Coins appear around a world position, each shifted by up to the offset in world units, and fly to the icon. The
    // number grows as they land. Both calls may be empty.
    Sequence CollectCoins(
        Vec2 spawnPosition, Vec2 randomOffset, int deltaCoinsAmount, int particlesCount,
        const Callback<>& onComplete = nullptr, const Callback<>& onHit = nullptr);
    // Only the flight: the number stays.
    virtual Sequence PlayCollectCoinsAnimation(
        const std::vector<Vec2>& spawnPositions, const Callback<>& onHit, const Callback<>& onComplete);
    std::vector<Vec2> GenerateSpawnPositions(Vec2 spawnPosition, Vec2 offset, int coinsCount) const;

    virtual void PlayPulseCoinIconAnimation();
    // The number alone, for coins that have flown in by another way.
    void UpdateCoinsCountDelta(int delta);
    void Validate();

private:
    void OnPulseEnd();

    Service<UIElementsPool> _pool;
    Service<CoinsCounterService> _counter;
};

// Only the looks: icon and number.
Counter& AddCoinCounter(Node& parent, const Place& place, bool hasPlusButton = false);
// The place needs no size. With the plus button more can be bought.
CoinCountView& AddCoinCountView(Node& parent, const Place& place, bool hasPlusButton = false);
