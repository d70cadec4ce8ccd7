#include "game/effects/Effects.h"

#include "game/effects/CollectCoinsEffect.h"
#include "game/widgets/pools/EffectsPool.h"

void InstallEffects(Container& scene, Node& root)
{
    scene.Bind<CoinViewConfig>();

    auto& elements = root.AddNode("UIElementsPool").Add<UIElementsPool>();
    elements.NeedFillInitial = true;
    elements.AddTemplate<CoinView>({.InitialSize = 25});
    elements.AddTemplate<CollectCoinsEffect>({.InitialSize = 2});
    scene.BindInstance(elements);

    auto& effects = root.AddNode("EffectsPool").Add<EffectsPool>();
    scene.BindInstance(effects);
}
