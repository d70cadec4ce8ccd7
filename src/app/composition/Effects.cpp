#include "app/composition/Composition.h"

#include "kit/effects/flying/AquariumStarView.h"
#include "kit/effects/flying/BonusElementView.h"
#include "kit/effects/flying/BubbleView.h"
#include "kit/effects/flying/CustomImageView.h"
#include "kit/effects/flying/EnergyView.h"
#include "kit/effects/flying/ShellView.h"
#include "kit/effects/hand/CursorView.h"
#include "kit/effects/Sparks.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/effects/swarms/CollectItemsEffect.h"
#include "kit/effects/swarms/CollectRatingEffect.h"
#include "kit/effects/swarms/CustomCollectEffect.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/widgets/pools/PoolableInputHandler.h"
#include "kit/widgets/pools/ScreensPool.h"

namespace
{
void AddTemplates(UIElementsPool& pool)
{
    pool.AddTemplate<CoinView>({.InitialSize = 25});
    pool.AddTemplate<HintView>({.InitialSize = 5});
    pool.AddTemplate<RatingItemView>({.InitialSize = 10});
    pool.AddTemplate<EnergyCollectableView>({.InitialSize = 10});
    pool.AddTemplate<CollectionItemView>();
    pool.AddTemplate<RuvuvovodStarView>();
    pool.AddTemplate<EnergyView>({.InitialSize = 3});
    pool.AddTemplate<ShellView>();
    pool.AddTemplate<AquariumStarView>();
    pool.AddTemplate<BubbleView>({.InitialSize = 8});
    pool.AddTemplate<BonusCoinsView>();
    pool.AddTemplate<BonusDailyStarView>();
    pool.AddTemplate<CursorView>();
    pool.AddTemplate<CustomImageView>();
    pool.AddTemplate<CustomCollectView>({.InitialSize = 5});
    pool.AddTemplate<PoolableInputHandler>();

    pool.AddTemplate<CollectCoinsEffect>({.InitialSize = 2});
    pool.AddTemplate<CollectCoinsFinalScreenEffect>();
    pool.AddTemplate<CollectCollectableEnergyEffect>();
    pool.AddTemplate<CollectCollectionItemEffect>();
    pool.AddTemplate<CollectRuvuvovodStarEffect>();
    pool.AddTemplate<CollectItemsEffect>();
    pool.AddTemplate<CollectRatingEffect>();
    pool.AddTemplate<CustomCollectEffect>();
}

void AddTemplates(EffectsPool& pool)
{
    pool.AddTemplate<ChangeLevelEffect>();
    pool.AddTemplate<ChangePackEffect>();
    pool.AddTemplate<CollectEnergyEffect>();
    pool.AddTemplate<CollectMonthItemEffect>();
    pool.AddTemplate<DailyMechanicCollectEffect>();
    pool.AddTemplate<EventButtonEffect>();
    pool.AddTemplate<CustomEventCollectEffect>();
    pool.AddTemplate<DailyMechanicButtonEffect>();
}
}

void InstallEffects(Container& scene, Node& root)
{
    scene.Bind<BubbleViewAnimationSettings>();
    scene.Bind<CollectableViewConfig>();
    scene.Bind<EnergyViewConfig>();
    scene.Bind<RatingAnimationConfig>();
    scene.Bind<ShellViewConfig>();

    auto& elements = root.AddNode("UIElementsPool").Add<UIElementsPool>();
    elements.NeedFillInitial = true;
    AddTemplates(elements);
    scene.BindInstance(elements);

    // Features add the screens that they open.
    scene.BindInstance(root.AddNode("ScreensPool").Add<ScreensPool>());

    auto& effects = root.AddNode("EffectsPool").Add<EffectsPool>();
    effects.NeedFillInitial = true;
    AddTemplates(effects);
    scene.BindInstance(effects);

    // Drawn over the dialogs, because coins may fly out of one.
    auto& coins = AddHideableCoinsCountView(root, 80);
    coins.GetNode().SetLayer(Layer::Toast, 1);
    scene.BindInstance(coins);
}
