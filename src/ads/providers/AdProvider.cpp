#include "ads/providers/AdProvider.h"

#include "ads/kernel/AdWorld.h"
#include "ads/kernel/ServiceLocator.h"

AdProvider::AdProvider(std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData)
    : _machine(std::move(machine)),
      _extraData(std::move(extraData)),
      _loadService(*_machine, [this] { return IsLoadedAdUsable(); }),
      _bidfloor(_machine->Services().GetRequired<AdWorld>(), *_machine)
{
}

AdProvider::~AdProvider()
{
    Retire();
    _machine->Retire();
}

Task<> AdProvider::SetExtraData(std::string key, std::string value, CancelToken token)
{
    return _extraData->SetExtraData(std::move(key), std::move(value), token);
}

Task<> AdProvider::SetLocalExtraData(std::string key, std::string value, CancelToken token)
{
    return _extraData->SetLocalExtraData(std::move(key), std::move(value), token);
}

void AdProvider::InitializeServices(std::shared_ptr<const AdFormatConfiguration> configuration)
{
    _extraData->Initialize(*configuration);
    _machine->Initialize(std::move(configuration));
}
