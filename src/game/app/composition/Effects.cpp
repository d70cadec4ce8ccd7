#include "game/app/composition/Composition.h"

#include "game/effects/BubbleView.h"
#include "game/effects/CollectCoinsEffect.h"
#include "game/effects/CollectRatingEffect.h"
#include "game/effects/EnergyView.h"
#include "game/effects/ShellView.h"
#include "game/effects/Sparks.h"
#include "game/player/coins/HideableCoinsCountView.h"

void InstallEffects(Container& scene, Node& root)
{
    scene.Bind<BubbleViewAnimationSettings>();
    scene.Bind<CoinViewConfig>();
    scene.Bind<EnergyViewConfig>();
    scene.Bind<RatingItemConfig>();
    scene.Bind<ShellViewConfig>();

    auto& elements = root.AddNode("UIElementsPool").Add<UIElementsPool>();
    elements.NeedFillInitial = true;
    elements.AddTemplate<CoinView>({.InitialSize = 25});
    elements.AddTemplate<RatingItemView>({.InitialSize = 10});
    elements.AddTemplate<EnergyView>({.InitialSize = 3});
    elements.AddTemplate<ShellView>();
    elements.AddTemplate<BubbleView>({.InitialSize = 8});
    elements.AddTemplate<CollectCoinsEffect>({.InitialSize = 2});
    elements.AddTemplate<CollectRatingEffect>();
    scene.BindInstance(elements);

    auto& effects = root.AddNode("EffectsPool").Add<EffectsPool>();
    effects.NeedFillInitial = true;
    effects.AddTemplate<ChangeLevelEffect>();
    effects.AddTemplate<ChangePackEffect>();
    effects.AddTemplate<CollectEnergyEffect>();
    scene.BindInstance(effects);

    // Coins may come out of a dialog.
    auto& coins = AddHideableCoinsCountView(root, 80);
    coins.GetNode().SetLayer(Layer::Dialog, 2);
    scene.BindInstance(coins);
}
