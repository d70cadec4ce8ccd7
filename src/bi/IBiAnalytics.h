#pragma once

#include "base/json/Json.h"
#include "bi/IInternalLogger.h"
#include "bi/record/IProperty.h"

#include <functional>
#include <string>
#include <vector>

namespace Bi
{
class BiEvents;
class IBiSegmentationService;

struct BiEventEntry
{
    std::string EventName;
    // An object, or null for an event without parameters.
    Json EventData;
};

// Where the game believes the player to be; empty when it has no idea.
struct UserGeoLocation
{
    std::string CountryCode;
    std::string Region;

    bool IsEmpty() const { return CountryCode.empty() && Region.empty(); }
};

// The client that tells our own server how the game is played. No call throws or waits; the setters also work before
// Init, events are dropped until then.
class IBiAnalytics
{
public:
    virtual ~IBiAnalytics() = default;

    // The senders of the well-known events; null before Init.
    virtual BiEvents* Events() = 0;

    // The properties become the "state" of every record. Only the first call does anything.
    virtual IBiAnalytics& Init(
        Properties userProperties, const std::string& appsflyerId, const UserGeoLocation& location) = 0;

    // A configuration document; a valid one also holds in later runs.
    virtual IBiAnalytics& SetConfig(const std::string& text) = 0;
    virtual IBiAnalytics& SetAppmetricaId(const std::string& appmetricaId) = 0;
    virtual IBiAnalytics& SetFirestoreId(const std::string& firestoreId) = 0;
    virtual IBiAnalytics& SetIsTest(bool isTest) = 0;
    // An empty group changes nothing.
    virtual IBiAnalytics& SetAbTestGroup(const std::string& abTestGroup) = 0;
    virtual IBiAnalytics& SetLogFunc(LogFunc logFunc) = 0;
    virtual IBiAnalytics& SetExceptionFunc(ExceptionFunc exceptionFunc) = 0;
    // Its segments reach the records only when it comes before Init.
    virtual IBiAnalytics& SetSegmentationService(IBiSegmentationService& segmentationService) = 0;

    // The record is formed inside the call. The data are an object, or null for an event without parameters.
    virtual void SendEvent(const std::string& eventName, const Json& eventData) = 0;
    void SendEvent(const BiEventEntry& entry) { SendEvent(entry.EventName, entry.EventData); }
    // These skip the single request and leave in a batch.
    virtual void SendEvents(const std::vector<BiEventEntry>& eventEntries) = 0;

    // Switches the counting of accepted and sent events; the function answers its report.
    virtual std::function<std::string()> ActivateEventValidationFunc(bool isActive) = 0;
    // Runs the action at the end of Init, or at once when that is over.
    virtual void ListenInitializeOrFire(Callback<> action) = 0;
};
}
