#pragma once

#include "base/geometry/Geometry.h"
#include "base/objects/Ref.h"
#include "game/aquarium/tank/BaseAquariumObjectView.h"

#include <string>

class Node;
class UIElementsPool;
struct AquariumItemInfo;

// An animal that swims to and fro within the area of its node. It rests while it is not seen.
class BaseAquariumFishView : public BaseAquariumObjectView
{
public:
    // The body is placed from the lower left corner of the area, and looks to the right.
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
    float Pick(float min, float max) const;

private:
    void ChangeDirection();
    void RestartTurnTimer();

    Service<UIElementsPool> _pool;
    Ref<Node> _fishView;
    const float _speed;
    float _moveDirection = 1;
    float _changeDirectionTimer = 0;
};

// It also drifts up and down.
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
