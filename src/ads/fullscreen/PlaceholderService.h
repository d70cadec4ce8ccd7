#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/providers/AdShowResult.h"
#include "base/objects/Ref.h"
#include "base/tasks/Task.h"

class AdWorld;
class IPlaceholderView;
class ServiceLocator;

// Puts up the game's placeholder behind an ad, times it in play time and tells how it has ended.
class PlaceholderService : public Object
{
public:
    PlaceholderService(AdWorld& world, ServiceLocator& serviceLocator) : _world(world), _serviceLocator(serviceLocator)
    {
    }

    // Switched off, or without a view, it only waits for its cancellation: so the ad always decides.
    Task<AdShowResult> ShowPlaceholder(std::optional<PlaceholderConfiguration> configuration, CancelToken token);

private:
    Task<AdShowResult> AwaitEnd(Ref<IPlaceholderView> view, PlaceholderConfiguration configuration, CancelToken token);

    AdWorld& _world;
    ServiceLocator& _serviceLocator;
};
