#pragma once

#include "base/geometry/Geometry.h"
#include "base/objects/Ref.h"
#include "game/aquarium/tank/BaseAquariumObjectView.h"

#include <string>

class Node;
class UIElementsPool;
struct AquariumItemInfo;

// An animal that swims back and forth within the area of its node. It does not move while it is invisible.
class BaseAquariumFishView : public BaseAquariumObjectView
{
public:
    // The body is positioned from the lower left corner of the area, and faces right.
    BaseAquariumFishView(std::string previewSprite, Node& fishView, float speed)
        : BaseAquariumObjectView(std::move(previewSprite)),
          _fishView(fishView),
          _speed(speed)
    {
    }

    void InitializeView(const AquariumItemInfo& itemInfo) override;
    Vec2 ActualPosition() const override { return _fishView->WorldCenter(); }

    void OnUpdate(float seconds) override;

protected:
    enum class CollideBoard
    {
        Top,
        Bottom,
    };

    virtual void OnCollideBorder(CollideBoard) {}
    virtual float GetYSpeed() const { return 0; }
    float RandomBetween(float min, float max) const;

private:
    void ChangeDirection();
    void RestartTurnTimer();

    Service<UIElementsPool> _pool;
    Ref<Node> _fishView;
    const float _speed;
    float _moveDirection = 1;
    float _changeDirectionTimer = 0;
};

// An animal that also drifts up and down.
class DefaultAquariumFishView : public BaseAquariumFishView
{
public:
    using BaseAquariumFishView::BaseAquariumFishView;

    void OnUpdate(float seconds) override;

protected:
    void OnCollideBorder(CollideBoard border) override;
    float GetYSpeed() const override { return _ySpeed; }

private:
    float _ySpeed = 0;
    float _driftTimer = 0;
};
