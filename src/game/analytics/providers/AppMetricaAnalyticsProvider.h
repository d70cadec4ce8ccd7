#pragma once

#include "base/objects/Object.h"
#include "game/analytics/providers/IAnalyticsProvider.h"

class BuildSettings;
class FirebaseProvider;
class IAppMetrics;

namespace AppMetricaActivator
{
void Activate(IAppMetrics& metrics, const BuildSettings& settings);
}

// Passes everything except gains and losses of coins to the app metrics, with the parameters as JSON.
class AppMetricaAnalyticsProvider final : public Object, public IAnalyticsProvider
{
public:
    AppMetricaAnalyticsProvider(IAppMetrics& metrics, const FirebaseProvider& firebase, const BuildSettings& settings)
        : _metrics(metrics),
          _firebase(firebase),
          _settings(settings)
    {
    }

    TypeId Class() const override { return TypeIdOf<AppMetricaAnalyticsProvider>(); }
    void Initialize() override;

    void TrackEvent(const std::string& eventName) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, int value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, float value) override;
    void TrackEvent(const std::string& eventName, const std::string& parameterName, const std::string& value) override;
    void TrackEvent(const std::string& eventName, const AnalyticsMap& parameters) override;
    // Reports the event without its value.
    void TrackValueEvent(const std::string& eventName, double value) override;

    void TrackProperty(const std::string& name, const std::string& value) override;
    void TrackProperty(const std::string& name, int value) override;
    void TrackProperty(const std::string& name, bool value) override;
    void TrackPropertyCounter(const std::string& name, int delta) override;
    void TrackDefaultProperty(const std::string& name, const std::string& value) override;
    void TrackDefaultPropertyCounter(const std::string& name, int value) override;

    void TrackProgressionStart(int packId, int levelId) override;
    void TrackProgressionComplete(int packId, int levelId) override;
    void TrackIAP(const PurchaseReport& purchase, const std::string& place) override;
    void TrackProfileId(const std::string& profileId) override;
    void TrackResourceSource(const std::string&, int, const std::string&, const std::string&) override {}
    void TrackResourceSink(const std::string&, int, const std::string&, const std::string&) override {}

private:
    IAppMetrics& _metrics;
    const FirebaseProvider& _firebase;
    const BuildSettings& _settings;
};
