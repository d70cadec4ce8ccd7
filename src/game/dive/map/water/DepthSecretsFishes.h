#pragma once

#include "base/random/Random.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"

class DepthSecretsMapTicker;

struct DepthSecretsFishEmitterModel : IScrollModel
{
    int FishIndex = 0;
    int FishesCount = 0;
};

// Swims back and forth between two sides.
class DepthSecretsFishView : public PoolableObject
{
public:
    static DepthSecretsFishView& Build(Node& parent);

    DepthSecretsFishView& Setup(std::string sprite, float size, Vec2 position);
    DepthSecretsFishView& MoveAnimate(
        float fromX, float toX, float speed, float rotationTime, bool isInitialDirectionRight);
    void Swim(float seconds);

private:
    float _fromX = 0;
    float _toX = 0;
    float _speed = 0;
    float _rotationTime = 0;
    float _x = 0;
    // 1 is to the right, -1 to the left. The two differ only while the fish turns.
    float _direction = 1;
    float _facing = 1;
};

// A few fish of one kind.
class DepthSecretsFishEmitterView : public PoolableObject, public IScrollView
{
public:
    static DepthSecretsFishEmitterView& Build(Node& parent);

    void Construct(DepthSecretsMapTicker& ticker);

    void AddFish(DepthSecretsFishView& fish) { _fishes.push_back(&fish); }
    void OnReset() override;

private:
    void Swim(float seconds);

    Service<ScrollViewsPool> _pool;
    std::vector<DepthSecretsFishView*> _fishes;
};

// Scatters the fish over the map, differently each time the game runs.
class DepthSecretsFishEmittersGenerator
    : public Object,
      public IScrollItemsGenerator<DepthSecretsFishEmitterModel>,
      public IScrollViewFactory<DepthSecretsFishEmitterModel, DepthSecretsFishEmitterView>
{
public:
    DepthSecretsFishEmittersGenerator(const DepthSecretsLevelsScreenConfig& config, ScrollViewsPool& pool, Random& seed)
        : _fishes(config.FishesParameters),
          _pool(pool),
          _random(seed.GetState()[0])
    {
    }

    std::vector<DepthSecretsFishEmitterModel> GenerateItems(Vec2 contentSize) override;
    DepthSecretsFishEmitterView& CreateView(const DepthSecretsFishEmitterModel& model, Node& parent) override;

private:
    DepthSecretsFishView& CreateFish(int fishIndex, float size, Node& emitter);

    const DepthSecretsFishesParameters& _fishes;
    ScrollViewsPool& _pool;
    // A generator of its own, so that the game's other random numbers do not depend on which fish were shown.
    Random _random;
};

using DepthSecretsFishEmittersSource = GeneratingScrollItemsSource<DepthSecretsFishEmitterModel>;
using DepthSecretsFishEmittersScrollController =
    ItemsNonSizedScrollControllerBase<DepthSecretsFishEmitterModel, DepthSecretsFishEmitterView>;
