#include "app/composition/Composition.h"
#include "app/composition/Room.h"
#include "app/journeys/JourneyStore.h"
#include "game/store/activities/ActivitiesStoreItemController.h"
#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/activities/StoreActivitiesRewardsGenerator.h"
#include "game/store/buttons/VideoPayments.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/offers/FeatureOffers.h"
#include "game/store/offers/StoreConfig.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "game/store/promotions/dialogs/NoAdsAndBonusPromotionDialogController.h"
#include "game/store/promotions/dialogs/SaleDialogControllers.h"
#include "game/store/promotions/dialogs/SingleOfferDialogControllers.h"
#include "game/store/promotions/dialogs/UniqueDesiredHintPromotionDialogController.h"
#include "game/store/promotions/PromotionDialogsFactory.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"
#include "game/store/promotions/PromotionsPlayerSettings.h"
#include "game/store/promotions/PromotionsRemoteConfig.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/purchases/frameworks/FrameworkFactory.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "game/store/purchases/IAPMainRemoteConfig.h"
#include "game/store/purchases/PurchaseFollowUp.h"
#include "game/store/purchases/PurchaseReports.h"
#include "game/store/purchases/PurchasesController.h"
#include "game/store/purchases/PurchaseSheet.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/store/purchases/RestoredProductsDialogController.h"
#include "game/store/shop/gift/GiftStoreItemController.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "game/store/shop/gift/ShopGifts.h"
#include "game/store/shop/items/BundleStoreItems.h"
#include "game/store/shop/items/MoneyBoxStoreItemController.h"
#include "game/store/shop/items/RowStoreItems.h"
#include "game/store/shop/ShopJourneyFunctions.h"
#include "game/store/shop/StoreDialogController.h"

namespace
{
void InstallStoreForGame(Container& game)
{
    game.Bind<IAPMainRemoteConfig, IJsonConfig>();
    game.Bind<StoreBundleRemoteConfig, IJsonConfig>();
    game.Bind<StoreGiftsRemoteConfig, IJsonConfig>();
    game.Bind<StoreViewRemoteConfig, IJsonConfig>();
    game.Bind<StoreActivitiesBlockRemoteConfig, IJsonConfig>();
    game.Bind<PromotionListRemoteConfig, IJsonConfig>();
    game.Bind<StoreConfig>();
    game.Bind<PromotionsRemoteConfig>();

    game.Bind<PaymentPresenter, IPaymentPresenter>();
    game.Bind<PurchasesPlayerSettings>();
    game.Bind<PromotionsPlayerSettings>();
    game.Bind<ShopGiftPlayerSettings>();
    game.Bind<StoreActivitiesPlayerSettings>();
}

void InstallStoreForScene(Container& scene, Node&)
{
    InstallOffers(scene);

    scene.Bind<FrameworkFactory>();
    scene.Bind<GoodsIssuer>();
    scene.Bind<PurchaseReports>();
    scene.Bind<PurchaseFollowUp>();
    scene.Bind<PurchasesController, IPurchaser>();
    scene.Bind<VideoPayments>();

    scene.Bind<ShopGifts>();
    scene.Bind<StoreActivitiesRewardsGenerator>();
    scene.Bind<StoreActivitiesController>().Eager();
    scene.Bind<FreeStoreActivityPurchaseController, BaseStoreActivityPurchaseController>();
    scene.Bind<CoinsStoreActivityPurchaseController, BaseStoreActivityPurchaseController>();
    scene.Bind<IapStoreActivityPurchaseController, BaseStoreActivityPurchaseController>();
    scene.Bind<RewardedStoreActivityPurchaseController, BaseStoreActivityPurchaseController>();

    auto& pool = scene.Get<UIElementsPool>();
    pool.AddTemplate<BoundleContainerElementView>({.InitialSize = 0});
    pool.AddTemplate<ActivitiesStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<BundleStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<CoinsStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<GiftStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<ItemsStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<MoneyBoxStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<NoAdsStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<RewardedStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<SaleStoreItemController>({.InitialSize = 0});
    pool.AddTemplate<StoreActivitySlotView>({.InitialSize = 0});
    pool.AddTemplate<NoAdsAndBonusBundlePane>({.InitialSize = 0});
}
}

void InstallOffers(Container& scene)
{
    scene.Bind<FeatureOffers>();
    scene.Bind<EconomySettings>();
    scene.Bind<SaleController>().Eager();
    scene.Bind<PromotionDialogsFactory>();
    scene.Bind<PromotionsDialogPlacementController>().Eager();
}

Room StoreRoom()
{
    return {
        .InstallForGame = InstallStoreForGame,
        .InstallForScene = InstallStoreForScene,
        .Dialogs =
            {DialogOf<StoreDialogController>(), DialogOf<RestoredProductsDialogController>(),
             DialogOf<CommonSaleDialogController>(), DialogOf<InstantSaleDialogController>(),
             DialogOf<InstantSpinsPromotionDialogController>(), DialogOf<UniqueDesiredHintPromotionDialogController>(),
             DialogOf<UniqueNoAdsBonusPromotionDialogController>(), DialogOf<NoAdsAndBonusPromotionDialogController>()},
        .AddJourneyFunctions = AddShopJourneyFunctions,
        .MakeWorldPart = [](JourneyWorld&) -> std::unique_ptr<JourneyWorldPart>
        { return std::make_unique<JourneyStore>(); },
    };
}
