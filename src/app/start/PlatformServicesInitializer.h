#pragma once

#include "base/container/Container.h"
#include "base/tasks/Task.h"

class IOnlineServices;
class PurchasesController;

// Starts the platform's services with the main scene, and then the shop, which needs them.
class PlatformServicesInitializer : public Object, public IInitializable
{
public:
    PlatformServicesInitializer(IOnlineServices& services, PurchasesController& purchaser)
        : _services(services),
          _purchaser(purchaser)
    {
    }

    void Initialize() override { Start(); }

private:
    // Without the services nothing can be bought until the next start of the game.
    Task<> Start();

    IOnlineServices& _services;
    PurchasesController& _purchaser;
};
