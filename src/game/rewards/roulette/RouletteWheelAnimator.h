#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"

class CoinCountView;
class InventoryButtonView;
class SoundManager;
class UIElementsPool;

// Turns the wheel of its node to the slot that has won, and lets the prize fly.
class RouletteWheelAnimator : public Component
{
public:
    RouletteWheelAnimator(CoinCountView& coins, InventoryButtonView& bag);

    // Turns the wheel back to its upright position.
    void Setup();
    // The prize is credited already.
    Task<> AnimateWheelSpin(
        int slot, int slotCount, RouletteRewardSlotConfig reward, Ref<Node> winSlot, CancelToken token);
    // For a player who does not want to wait.
    void Accelerate();

private:
    void SetAngle(float degrees) { GetNode().SetRotation(degrees); }
    void SetAlpha(float alpha);

    Service<SoundManager> _sounds;
    Service<UIElementsPool> _pool;
    Ref<CoinCountView> _coinCountView;
    Ref<InventoryButtonView> _inventoryButtonView;
    Tween _spinTween;
    bool _isBoosted = false;
};
