#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class CoinsCounterService;
class Counter;
class UIElementsPool;

// The coin counter of a screen. Change the balance first, then show the change in one of these ways:
//
//     player.TryChangeCoinsCount(100, source);
//     coins.CollectCoins(chest.WorldPosition(), {0.3f, 0.3f}, 100, 10);      // coins fly in
//     coins.PlayCounterAnimation(-80, 0.5f);                                 // the number counts down
//     coins.Validate();                                                      // no animation
//
// The number never exceeds the balance. It grows only by coins that are shown like this, because the balance may
// already include the next prize.
class CoinCountView : public Component
{
public:
    static constexpr int MaxCoinsCountInEffect = 25;

    // If off, Validate does nothing, and the number may reach its final value only a moment after the last coin has
    // landed.
    bool NeedValidate = true;

    // The target of flying coins.
    Image& CoinIconImage() const;

    // Counts to the new number without flying coins.
    Sequence PlayCounterAnimation(
        int deltaCoinsCount, float duration, Callback<> onStart = nullptr, Callback<> onFinish = nullptr);

    // Stops the animations of this view only. All views share the number, which continues to count.
    void StopCounterAnimation();

    // Coins appear around a world position, each shifted by up to the offset in world units, and fly to the icon. The
    // number grows as they land. Both callbacks may be empty.
    Sequence CollectCoins(
        Vec2 spawnPosition, Vec2 randomOffset, int deltaCoinsAmount, int particlesCount,
        const Callback<>& onComplete = nullptr, const Callback<>& onHit = nullptr);
    // Lets coins fly without changing the number.
    virtual Sequence PlayCollectCoinsAnimation(
        const std::vector<Vec2>& spawnPositions, const Callback<>& onHit, const Callback<>& onComplete);
    std::vector<Vec2> GenerateSpawnPositions(Vec2 spawnPosition, Vec2 offset, int coinsCount) const;

    virtual void PlayPulseCoinIconAnimation();
    // Changes only the number, for coins whose flight is animated elsewhere.
    void UpdateCoinsCountDelta(int delta);
    void Validate();

private:
    void OnPulseEnd();

    Service<UIElementsPool> _pool;
    Service<CoinsCounterService> _counter;
};

// Adds only icon and number, without the functions of CoinCountView.
Counter& AddCoinCounter(Node& parent, const Place& place, bool hasPlusButton = false);
// The size of the place is ignored. The plus button lets the player buy more coins.
CoinCountView& AddCoinCountView(Node& parent, const Place& place, bool hasPlusButton = false);
