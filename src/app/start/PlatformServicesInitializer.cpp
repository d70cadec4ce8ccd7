#include "app/start/PlatformServicesInitializer.h"

#include "base/log/Dbg.h"
#include "game/store/purchases/PurchasesController.h"
#include "kit/application/Consts.h"
#include "services/store/OnlineServices.h"

Task<> PlatformServicesInitializer::Start()
{
    try
    {
        co_await _services.Start("production");
        Dbg::Log(Consts::IAPTag, "The platform's services are initialized.");
        _purchaser.InitializePurchasing();
    }
    catch (const std::exception& error)
    {
        Dbg::LogError(Consts::IAPTag, "The platform's services could not be initialized:", error.what());
    }
}
