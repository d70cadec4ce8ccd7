#pragma once

#include "ads/events/AdPayloads.h"
#include "base/events/TypedEventBus.h"

// Where the game subscribes to what happens to ads: events.SubscribeTo<AdLoadedPayload>(this, &Reports::OnLoaded).
using IAdEventStream = TypedEventStream;

// The library's own side of the bus, which also raises the events.
class AdvertisingEventBus : public TypedEventBus
{
};
