#include "ads/contract/CustomNetworks.h"

CustomNetworksBuilder& CustomNetworksBuilder::AddCustomNetwork(std::shared_ptr<ICustomNetwork> network)
{
    if (const ICustomNetwork& added = *network; !HasNetworkOfType(typeid(added)))
        _networks->push_back(std::move(network));
    return *this;
}

bool CustomNetworksBuilder::HasNetworkOfType(const std::type_info& type) const
{
    for (const std::shared_ptr<ICustomNetwork>& network : *_networks)
        if (const ICustomNetwork& held = *network; typeid(held) == type)
            return true;
    return false;
}
