#pragma once

#include "base/random/Random.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

class Image;

struct DepthSecretsDecorModel : IScrollModel
{
    int Index = 0;
};

// A plant and a coral on a ledge.
class DepthSecretsDecorView : public PoolableObject, public IScrollView
{
public:
    static DepthSecretsDecorView& Build(Node& parent);

    DepthSecretsDecorView& Setup(const DepthSecretsDecorModel& model);

private:
    Ref<Image> _coral;
};

// Scatters the decorations over the map, differently each time the game runs. The route is kept clear.
class DepthSecretsDecorsGenerator : public Object,
                                    public IScrollItemsGenerator<DepthSecretsDecorModel>,
                                    public IScrollViewFactory<DepthSecretsDecorModel, DepthSecretsDecorView>
{
public:
    DepthSecretsDecorsGenerator(
        const DepthSecretsLevelsScreenConfig& config, const DepthSecretsScreenGridService& grid, ScrollViewsPool& pool,
        Random& seed)
        : _config(config),
          _grid(grid),
          _pool(pool),
          _random(seed.GetState()[1])
    {
    }

    std::vector<DepthSecretsDecorModel> GenerateItems(Vec2 contentSize) override;
    DepthSecretsDecorView& CreateView(const DepthSecretsDecorModel& model, Node& parent) override;

private:
    bool IsClearOfRoute(Vec2 position) const;

    const DepthSecretsLevelsScreenConfig& _config;
    const DepthSecretsScreenGridService& _grid;
    ScrollViewsPool& _pool;
    Random _random;
};

using DepthSecretsDecorsSource = GeneratingScrollItemsSource<DepthSecretsDecorModel>;
using DepthSecretsDecorsScrollController =
    ItemsNonSizedScrollControllerBase<DepthSecretsDecorModel, DepthSecretsDecorView>;
