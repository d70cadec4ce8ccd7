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

// Where the game assumes the player to be; empty if unknown.
struct UserGeoLocation
{
    std::string CountryCode;
    std::string Region;

    bool IsEmpty() const { return CountryCode.empty() && Region.empty(); }
};

// The client that reports to our own server how the game is played. No call throws or waits. The setters also work
// before Init; events are dropped until then.
class IBiAnalytics
{
public:
    virtual ~IBiAnalytics() = default;

    // The senders of the well-known events; null before Init.
    virtual BiEvents* Events() = 0;

    // The properties become the "state" of every record. Only the first call has an effect.
    virtual IBiAnalytics& Init(
        Properties userProperties, const std::string& appsflyerId, const UserGeoLocation& location) = 0;

    // Applies a configuration document. A valid one also stays in force in later runs.
    virtual IBiAnalytics& SetConfig(const std::string& text) = 0;
    virtual IBiAnalytics& SetAppmetricaId(const std::string& appmetricaId) = 0;
    virtual IBiAnalytics& SetFirestoreId(const std::string& firestoreId) = 0;
    virtual IBiAnalytics& SetIsTest(bool isTest) = 0;
    // An empty group changes nothing.
    virtual IBiAnalytics& SetAbTestGroup(const std::string& abTestGroup) = 0;
    virtual IBiAnalytics& SetLogFunc(LogFunc logFunc) = 0;
    virtual IBiAnalytics& SetExceptionFunc(ExceptionFunc exceptionFunc) = 0;
    // Must be called before Init; otherwise the records do not contain the segments.
    virtual IBiAnalytics& SetSegmentationService(IBiSegmentationService& segmentationService) = 0;

    // Builds the record before it returns. The data is a JSON object, or null for an event without parameters.
    virtual void SendEvent(const std::string& eventName, const Json& eventData) = 0;
    void SendEvent(const BiEventEntry& entry) { SendEvent(entry.EventName, entry.EventData); }
    // Sends the events in a batch instead of one by one.
    virtual void SendEvents(const std::vector<BiEventEntry>& eventEntries) = 0;

    // Switches the counting of accepted and sent events on or off. The returned function gives a report about them.
    virtual std::function<std::string()> ActivateEventValidationFunc(bool isActive) = 0;
    // Runs the action at the end of Init, or immediately if Init has already been called.
    virtual void ListenInitializeOrFire(Callback<> action) = 0;
};
}
