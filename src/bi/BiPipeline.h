#pragma once

#include "bi/BiWorld.h"
#include "bi/checking/EventsReceiveAndSendValidator.h"
#include "bi/record/EventsFilter.h"
#include "bi/record/FinalEventFormHandler.h"
#include "bi/record/RequestService.h"
#include "bi/sending/RequestAdapter.h"
#include "bi/sending/SendingChain.h"
#include "bi/sessions/AppLifecycleFlow.h"
#include "bi/sessions/BiInternalEvents.h"
#include "bi/sessions/HandlerContainer.h"

namespace Bi
{
class ActiveDayProperty;

// The parts of a client that has been started, in the order in which they are built.
struct BiPipeline
{
    BiPipeline(
        const BiWorld& world, IDataContainer& data, IInternalLogger& logger, IEventReceiveHandler& receiveHandler,
        const IBiSegmentationService* segmentation, Properties userProperties);

    PropertyContainer MainData;
    PropertyContainer State;
    FinalEventFormHandler Form;
    EventsFilter Filter;
    EventsReceiveAndSendValidator Validator;
    RequestAdapter Adapter;
    // Null without a server.
    std::unique_ptr<SendingChain> Sending;
    RequestService Requests;
    BiInternalEvents InternalEvents;
    HandlerContainer Handlers;
    AppLifecycleFlow Flow;
    ActiveDayProperty* ActiveDay = nullptr;
};
}
