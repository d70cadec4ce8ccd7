#include "bi/BiPipeline.h"

#include "bi/BiSettings.h"
#include "bi/properties/PropertyBuilder.h"
#include "bi/properties/TimeProperties.h"

namespace Bi
{
BiPipeline::BiPipeline(
    const BiWorld& world, IDataContainer& data, IInternalLogger& logger, IEventReceiveHandler& receiveHandler,
    const IBiSegmentationService* segmentation, Properties userProperties)
    : MainData(BiContainerKeys::System, BuildSystemProperties(world, data, logger, segmentation), logger),
      State(BiContainerKeys::State, std::move(userProperties), logger),
      Form({&MainData, &State}),
      Filter(world.Settings, logger),
      Validator(data),
      Adapter(world.Settings, logger, world.Web),
      Sending(
          world.Settings.HasHost()
              ? std::make_unique<SendingChain>(world.Settings, data, world.Io, Adapter, Validator, logger)
              : nullptr),
      Requests(Filter, Form, Sending ? &Sending->Organizer() : nullptr, receiveHandler, logger),
      InternalEvents(Requests, Form),
      Handlers(world.Settings, data, InternalEvents, world.Time, world.Crashes),
      Flow(data, logger, world.LifeCycle)
{
    // The properties come first, so that events sent when the player returns already carry the new session's number.
    Flow.RegisterRange(MainData.Members()).RegisterRange(Handlers.Handlers()).Register(Handlers);
    for (const auto& property : MainData.Members())
        if (auto* activeDay = dynamic_cast<ActiveDayProperty*>(property.get()))
            ActiveDay = activeDay;
}
}
