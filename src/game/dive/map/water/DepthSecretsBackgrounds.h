#pragma once

#include "base/geometry/Color.h"
#include "base/random/Random.h"
#include "game/dive/map/scroll/ItemsScrollControllerBase.h"
#include "game/dive/route/DepthSecretsScreenServices.h"

class ColorRect;
class Image;

// The water from one depth point down to the next.
struct DepthSecretsBackgroundModel : IScrollModel
{
    // Whether its plants are on the left.
    bool IsLeft = false;
    int DepthPointId = 0;
    // The colour of the water above.
    Color BackColor;
};

// A band of water with a wave as its upper edge, and plants behind that.
class DepthSecretsBackgroundView : public PoolableObject, public IScrollView
{
public:
    static DepthSecretsBackgroundView& Build(Node& parent);

    // True for the band that begins at the surface.
    bool IsFirst = false;

    DepthSecretsBackgroundView& Setup(const DepthSecretsBackgroundModel& model, Color color, float height);
    void ChangeOverlayImageVisibility(bool isVisible);

private:
    Ref<ColorRect> _back;
    Ref<ColorRect> _overlay;
    Ref<Node> _decor;
    Ref<Image> _coral;
    Ref<Image> _band;
    Ref<Node> _lightShafts;
};

class DepthSecretsBackgroundsGenerator
    : public Object,
      public IScrollItemsGenerator<DepthSecretsBackgroundModel>,
      public IScrollViewFactory<DepthSecretsBackgroundModel, DepthSecretsBackgroundView>
{
public:
    DepthSecretsBackgroundsGenerator(
        const DepthSecretsLevelsScreenConfig& config, const DepthSecretsScreenGridService& grid, ScrollViewsPool& pool,
        Random& seed)
        : _config(config),
          _grid(grid),
          _pool(pool),
          _random(seed.GetState()[2])
    {
    }

    std::vector<DepthSecretsBackgroundModel> GenerateItems(Vec2 contentSize) override;
    DepthSecretsBackgroundView& CreateView(const DepthSecretsBackgroundModel& model, Node& parent) override;

private:
    const DepthSecretsLevelsScreenConfig& _config;
    const DepthSecretsScreenGridService& _grid;
    ScrollViewsPool& _pool;
    Random _random;
};

using DepthSecretsBackgroundsSource = GeneratingScrollItemsSource<DepthSecretsBackgroundModel>;
using DepthSecretsBackgroundsScrollController =
    ItemsSizedScrollControllerBase<DepthSecretsBackgroundModel, DepthSecretsBackgroundView>;

// Covers the upper edge of the first band only after the waves of the surface have scrolled out of view.
class DepthSecretsBackgroundInterceptor : public ScrollItemLifecycleInterceptor<DepthSecretsBackgroundView>,
                                          public IScrollController
{
public:
    explicit DepthSecretsBackgroundInterceptor(float wavesHeight) : _wavesHeight(wavesHeight) {}

    void HandleScroll(float position) override;

private:
    const float _wavesHeight;
};

// Fades in the shade under the header while the surface scrolls away. Belongs on the node of the scroll view.
class BlackoutScrollController : public Component, public IScrollController
{
public:
    BlackoutScrollController(Image& shade, float wavesHeight);

    void HandleScroll(float position) override;

private:
    Ref<Image> _shade;
    const float _wavesHeight;
};
