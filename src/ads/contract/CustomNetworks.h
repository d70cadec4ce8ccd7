#pragma once

#include "base/tasks/Task.h"

#include <memory>
#include <typeinfo>
#include <vector>

class AdSettings;

// An ad network outside the mediation service that has to be started before it, and may have more to do after it.
class ICustomNetwork : public Object
{
public:
    virtual bool IsInitialized() const = 0;
    // Skipped if the network is already initialised. An exception stops the start of all ads.
    virtual Task<> InitializeBeforeMediation(const AdSettings& settings) = 0;
    // Exceptions are ignored.
    virtual Task<> InitializeAfterMediation(const AdSettings& settings) = 0;
};

using CustomNetworkList = std::vector<std::shared_ptr<ICustomNetwork>>;

// The networks of a builder, including those added to it later.
class CustomNetworksProvider
{
public:
    explicit CustomNetworksProvider(std::shared_ptr<const CustomNetworkList> list) : _networks(std::move(list)) {}
    const CustomNetworkList& GetCustomNetworks() const { return *_networks; }

private:
    std::shared_ptr<const CustomNetworkList> _networks;
};

// Collects one network of each class.
class CustomNetworksBuilder
{
public:
    static CustomNetworksBuilder Create() { return {}; }

    CustomNetworksBuilder& AddCustomNetwork(std::shared_ptr<ICustomNetwork> network);
    bool HasNetworkOfType(const std::type_info& type) const;
    CustomNetworksProvider Build() const { return CustomNetworksProvider(_networks); }

private:
    std::shared_ptr<CustomNetworkList> _networks = std::make_shared<CustomNetworkList>();
};
