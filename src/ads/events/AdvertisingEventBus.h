#pragma once

#include "ads/events/AdPayloads.h"
#include "base/events/TypedEventBus.h"

// Where the game hears what happens to ads: events.SubscribeTo<AdLoadedPayload>(this, &Reports::OnLoaded).
using IAdEventStream = TypedEventStream;

// The library's own end of it.
class AdvertisingEventBus : public TypedEventBus
{
};
