#pragma once

#include "base/objects/Object.h"
#include "game/analytics/providers/IAnalyticsProvider.h"

class FirebaseProvider;
class ICloudAnalytics;
class ICrashReporter;
struct CloudParameter;

namespace FirebasePropertiesWhiteList
{
// The cloud stores only a limited number of properties per player, so only these are sent.
const std::vector<std::string>& List();
bool IsCompatable(std::string_view name);
}

// The cloud's analytics get all events and some properties, as long as the cloud can be used.
class FirebaseAnalyticsProvider final : public Object, public IAnalyticsProvider
{
public:
    FirebaseAnalyticsProvider(const FirebaseProvider& firebase, ICloudAnalytics& cloud, ICrashReporter& crashes)
        : _firebase(firebase),
          _cloud(cloud),
          _crashes(crashes)
    {
    }

    TypeId Class() const override { return TypeIdOf<FirebaseAnalyticsProvider>(); }
    void Initialize() override {}

    void TrackEvent(const std::string& eventName) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, int value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, float value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, const std::string& value) override;
    // If any value is not a text, a 32-bit integer or a real number, the event is sent without parameters.
    void TrackEvent(const std::string& eventName, const AnalyticsMap& parameters) override;
    void TrackValueEvent(const std::string& eventName, double value) override;

    // The cloud only knows text properties, so changes of counters and default values simply overwrite the property.
    void TrackProperty(const std::string& name, const std::string& value) override;
    void TrackProperty(const std::string& name, int value) override;
    void TrackProperty(const std::string& name, bool value) override;
    void TrackPropertyCounter(const std::string& name, int delta) override { TrackProperty(name, delta); }
    void TrackDefaultProperty(const std::string& name, const std::string& value) override
    {
        TrackProperty(name, value);
    }
    void TrackDefaultPropertyCounter(const std::string& name, int value) override { TrackProperty(name, value); }

    void TrackProgressionStart(int packId, int levelId) override;
    void TrackProgressionComplete(int packId, int levelId) override;
    void TrackIAP(const PurchaseReport&, const std::string&) override {}
    void TrackProfileId(const std::string& profileId) override;
    void TrackResourceSource(const std::string&, int, const std::string&, const std::string&) override {}
    void TrackResourceSink(const std::string&, int, const std::string&, const std::string&) override {}

private:
    void LogEvent(const std::string& eventName, const std::vector<CloudParameter>& parameters);

    const FirebaseProvider& _firebase;
    ICloudAnalytics& _cloud;
    ICrashReporter& _crashes;
};
