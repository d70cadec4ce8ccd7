#include "game/rewards/roulette/RouletteWheelAnimator.h"

#include "engine/drawing/Graphic.h"
#include "engine/tweens/Sequence.h"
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
// While the slots pass quickly, they are pale. Otherwise they would flash, and more than three flashes a second can
// cause epileptic seizures. The times are seconds of a spin.
constexpr float PaleAlpha = 0.15f;
constexpr float PaleFrom = 0.1f;
constexpr float PaleUntil = 3.1f;
constexpr float ClearFrom = 3.4f;
}

RouletteWheelAnimator::RouletteWheelAnimator(CoinCountView& coins, InventoryButtonView& bag)
    : _coinCountView(coins),
      _inventoryButtonView(bag)
{
}

void RouletteWheelAnimator::Setup()
{
    _spinTween.Kill();
    SetAngle(0);
    SetAlpha(1);
}

// Fading the node instead would draw everything twice.
void RouletteWheelAnimator::SetAlpha(float alpha)
{
    for (Graphic* part : GetNode().FindAllInSubtree<Graphic>())
        part->SetAlpha(alpha);
}

Task<> RouletteWheelAnimator::AnimateWheelSpin(
    int slot, int slotCount, RouletteRewardSlotConfig reward, Ref<Node> winSlot, CancelToken token)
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
    const auto fade = [this](float from, float to, float seconds)
    { return Tween::Value(this, from, to, seconds, &RouletteWheelAnimator::SetAlpha); };
    Sequence spin;
    // The knocks in the sound slow down in the same way.
    spin.Append(Tween::Value(this, start, start + delta, SpinIntervalTime, &RouletteWheelAnimator::SetAngle)
                    .SetEase(Ease::OutCubic))
        .Insert(0, fade(1, PaleAlpha, PaleFrom))
        .Insert(PaleUntil, fade(PaleAlpha, 1, ClearFrom - PaleUntil));
    _spinTween = spin;
    co_await _spinTween.Wait(token);
    _sounds->PlaySound(AudioName::RouletteWheelStop);
    SetAngle(std::fmod(target + 360, 360.f));

    co_await FlyGoods(
        {{reward.ItemType, reward.Count}}, winSlot->WorldCenter(), _coinCountView.Get(), _inventoryButtonView.Get())
        .SetSpeed(_isBoosted ? CollectItemsBoostFactor : 1)
        .Wait(token);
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
