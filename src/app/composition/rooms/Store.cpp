#include "app/composition/Room.h"
#include "game/store/EconomySettings.h"
#include "game/store/IAPMainRemoteConfig.h"
#include "game/store/PromotionsDialogPlacementController.h"
#include "game/store/PurchasesController.h"
#include "game/store/SaleController.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallStoreForGame(Container& game)
{
    game.Bind<IAPMainRemoteConfig, IJsonConfig>();

    game.Bind<EconomySettings>();
    game.Bind<PurchasesController, IPurchaser>();
    game.Bind<SaleController>();
    game.Bind<PromotionsDialogPlacementController>();
}
}

Room StoreRoom()
{
    return {.ForGame = InstallStoreForGame};
}
