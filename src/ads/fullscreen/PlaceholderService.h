#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/providers/AdShowResult.h"
#include "base/objects/Ref.h"
#include "base/tasks/Task.h"

class AdWorld;
class IPlaceholderView;
class ServiceLocator;

// Shows the game's placeholder behind an ad, limits it in play time and returns how it ended.
class PlaceholderService : public Object
{
public:
    PlaceholderService(AdWorld& world, ServiceLocator& serviceLocator) : _world(world), _serviceLocator(serviceLocator)
    {
    }

    // If the placeholder is switched off or has no view, this only waits to be cancelled, so that the ad decides.
    Task<AdShowResult> ShowPlaceholder(std::optional<PlaceholderConfiguration> configuration, CancelToken token);

private:
    Task<AdShowResult> AwaitEnd(Ref<IPlaceholderView> view, PlaceholderConfiguration configuration, CancelToken token);

    AdWorld& _world;
    ServiceLocator& _serviceLocator;
};
