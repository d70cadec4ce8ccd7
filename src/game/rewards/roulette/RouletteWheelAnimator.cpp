#include "game/rewards/roulette/RouletteWheelAnimator.h"

#include "engine/drawing/Graphic.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/pools/UIElementsPool.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float MinWheelTurnsCount = 5;
constexpr float SpinIntervalTime = 4;
constexpr float WheelBoostFactor = 3;
constexpr float CollectItemsBoostFactor = 2;
// The pointer stops at least this many degrees from the edge of a slot.
constexpr float SlotMargin = 5;
// Degrees from the nearer end of a spin: the wheel is sharp up to the first, and blurred from the second on.
constexpr float SharpWay = 15;
constexpr float BlurredWay = 45;
}

RouletteWheelAnimator::RouletteWheelAnimator(Node& blurredWheel, CoinCountView& coins, InventoryButtonView& bag)
    : _blurredWheel(blurredWheel),
      _coinCountView(coins),
      _inventoryButtonView(bag)
{
}

void RouletteWheelAnimator::Setup()
{
    SetAngle(0);
}

// Sharp slots that pass quickly would flash up to 17 times a second. More than three can cause epileptic seizures.
void RouletteWheelAnimator::SetAngle(float degrees, float way)
{
    const float sharpness = std::clamp((BlurredWay - way) / (BlurredWay - SharpWay), 0.f, 1.f);
    GetNode().SetRotation(degrees);
    GetNode().SetOpacity(sharpness > 0 ? 1 : 0);
    // Fading the node instead would draw everything twice.
    for (Graphic* part : GetNode().FindAllInSubtree<Graphic>())
        part->SetAlpha(sharpness);
    _blurredWheel->SetRotation(degrees);
    _blurredWheel->SetActive(sharpness < 1);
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
    const float end = start + delta;
    const auto turn = [start, end](RouletteWheelAnimator& wheel, float degrees)
    { wheel.SetAngle(degrees, std::min(start - degrees, degrees - end)); };
    // The knocks in the sound slow down in the same way.
    _spinTween = Tween::Value(this, start, end, SpinIntervalTime, turn).SetEase(Ease::OutCubic);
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
