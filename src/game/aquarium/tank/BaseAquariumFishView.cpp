#include "game/aquarium/tank/BaseAquariumFishView.h"

#include "kit/widgets/pools/UIElementsPool.h"

#include <algorithm>

namespace
{
// Seconds between two turns, seconds between two changes of the vertical drift, and the fastest drift.
constexpr FloatRange FishTurnTime{4, 10};
constexpr FloatRange FishDriftTime{2, 5};
constexpr float FishMaxDrift = 25;
}

// The random numbers of visual effects are good enough, because nothing in the game depends on where fish swim.
float BaseAquariumFishView::RandomBetween(float min, float max) const
{
    return _pool->RandomSource.Range(min, max);
}

void BaseAquariumFishView::InitializeView(const AquariumItemInfo& itemInfo)
{
    BaseAquariumObjectView::InitializeView(itemInfo);
    RestartTurnTimer();
    if (_pool->RandomSource.Range(0, 2) == 0)
        ChangeDirection();
}

void BaseAquariumFishView::RestartTurnTimer()
{
    _changeDirectionTimer = RandomBetween(FishTurnTime.Min, FishTurnTime.Max);
}

void BaseAquariumFishView::ChangeDirection()
{
    RestartTurnTimer();
    _moveDirection = -_moveDirection;
    _fishView->SetScale({_moveDirection, 1});
}

void BaseAquariumFishView::OnUpdate(float seconds)
{
    if ((_changeDirectionTimer -= seconds) < 0)
        ChangeDirection();

    const Vec2 min = _fishView->Size() * 0.5f;
    const Vec2 max = GetNode().Size() - min;
    const Vec2 next = _fishView->Position() + Vec2{_speed * _moveDirection, GetYSpeed()} * seconds;
    if (next.Y < min.Y)
        OnCollideBorder(CollideBoard::Bottom);
    else if (next.Y > max.Y)
        OnCollideBorder(CollideBoard::Top);
    if (next.X < min.X || next.X > max.X)
        ChangeDirection();
    _fishView->SetPosition({std::max(min.X, std::min(next.X, max.X)), std::max(min.Y, std::min(next.Y, max.Y))});
}

void DefaultAquariumFishView::OnUpdate(float seconds)
{
    if ((_driftTimer -= seconds) < 0)
    {
        _ySpeed = RandomBetween(-FishMaxDrift, FishMaxDrift);
        _driftTimer = RandomBetween(FishDriftTime.Min, FishDriftTime.Max);
    }
    BaseAquariumFishView::OnUpdate(seconds);
}

// The animal drifts slowly away from the border.
void DefaultAquariumFishView::OnCollideBorder(CollideBoard border)
{
    _ySpeed = RandomBetween(0, FishMaxDrift / 5) * (border == CollideBoard::Bottom ? 1.f : -1.f);
}
