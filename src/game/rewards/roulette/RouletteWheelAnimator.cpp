#include "game/rewards/roulette/RouletteWheelAnimator.h"

#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/pools/UIElementsPool.h"

#include <cmath>

namespace
{
constexpr float MinWheelTurnsCount = 5;
constexpr float SpinIntervalTime = 4;
constexpr float WheelBoostFactor = 3;
constexpr float CollectItemsBoostFactor = 2;
// The pointer stops at least this many degrees from the edge of a slot.
constexpr float SlotMargin = 5;
}

RouletteWheelAnimator::RouletteWheelAnimator(CoinCountView& coins, InventoryButtonView& bag)
    : _coinCountView(coins),
      _inventoryButtonView(bag)
{
}

void RouletteWheelAnimator::Setup()
{
    SetAngle(0);
}

Task<> RouletteWheelAnimator::AnimateWheelSpin(
    int slot, int slotCount, RouletteRewardSlotConfig reward, Ref<Node> winSlot)
{
    _isBoosted = false;
    const float slotAngle = 360.f / float(slotCount);
    const float room = slotAngle - 2 * SlotMargin;
    const float target = slotAngle * float(slot) - room / 2 + _pool->RandomSource.Range(0.f, room);
    const float start = GetNode().Rotation();
    float delta = target - start;
    while (MinWheelTurnsCount * 360 > std::abs(delta))
        delta -= 360;

    _sounds->PlaySound(AudioName::RouletteWheelSpin, 0.05f, Ease::Linear);
    // The knocks in the sound slow down in the same way.
    _spinTween = Tween::Value(this, start, start + delta, SpinIntervalTime, &RouletteWheelAnimator::SetAngle)
                     .SetEase(Ease::OutCubic);
    co_await _spinTween.Wait();
    _sounds->PlaySound(AudioName::RouletteWheelStop);
    SetAngle(std::fmod(target + 360, 360.f));

    co_await FlyGoods(
        {{reward.ItemType, reward.Count}}, winSlot->WorldCenter(), _coinCountView.Get(), _inventoryButtonView.Get())
        .SetSpeed(_isBoosted ? CollectItemsBoostFactor : 1)
        .Wait();
}

void RouletteWheelAnimator::Accelerate()
{
    _isBoosted = true;
    if (!_spinTween.IsPlaying())
        return;
    _spinTween.SetSpeed(WheelBoostFactor);
    _sounds->StopSound(AudioName::RouletteWheelSpin, 0.3f, Ease::Linear);
    _sounds->PlaySound(AudioName::RouletteWheelSpinFast);
}
