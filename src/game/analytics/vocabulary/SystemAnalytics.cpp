#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/providers/AppMetricaAnalyticsProvider.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/PurchaseReport.h"
#include "game/analytics/vocabulary/TimeSpanText.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/time/MyDtTime.h"
#include "services/device/DeviceInfo.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr int RetentionDays[] = {1, 2, 3, 4, 5, 6, 7, 10, 14, 28, 60, 90, 120, 150, 180};

AnalyticsMap DescribeNetwork(const InternetConnectionInfoService& connection)
{
    const ConnectionClassInfo info = connection.GetConnectionClassInfo();
    return {
        {"connected", connection.IsConnected()},
        {"connection_class", info.Name},
        {"network_interfaces", Join(info.NetworkInterfaces, ", ")},
        {"vpn", connection.IsEnabledVPN()},
        {"flight_mode", connection.IsEnabledAirplaneMode()}};
}
}

void AppAnalytics::TrackRetention()
{
    Guard(
        [&]
        {
            auto& settings = Services().Get<AnalyticsPlayerSettings>();
            const DateTime now = Services().Get<MyDtTime>().Now();
            if (settings.FirstOpenDate == DateTime())
                settings.FirstOpenDate = now;
            const double days = (now - settings.FirstOpenDate.Get()).TotalDays();
            std::optional<int> first;
            for (const int day : RetentionDays)
            {
                if (day > days || settings.IsRetentionLogged(day))
                    continue;
                first = first.value_or(day);
                TrackEvent(Format("Retention_{0}", day), {{"prev_day", *first}, {"day", days}});
                settings.IsRetentionLogged(day) = true;
            }
        });
}

void AppAnalytics::TrackSystemAnalytics()
{
    TrackKVHKeywords();
    TrackTestMode();
    TrackDefaultProperties();
    TrackSessionCount();
    Guard(
        [&]
        {
            Event<>& fetched = Services().Get<GlobalEventManager>().OnRemoteDataFetched;
            fetched.Add(this, &AppAnalytics::TrackKVHKeywords);
            fetched.Add(this, &AppAnalytics::TrackTestMode);
        });
}

void AppAnalytics::TrackKVHKeywords()
{
    Guard(
        [&]
        {
            const auto trackChange = [&](const std::string& value, Saved<std::string>& stored, auto trackProperty)
            {
                if (value.empty() || stored == value)
                    return;
                TrackABSegmentEvent(value);
                (this->*trackProperty)(value);
                stored = value;
            };
            const auto& config = Services().Get<RemoteConfigService>();
            auto& settings = Services().Get<AnalyticsPlayerSettings>();
            trackChange(config.KVHKeywords(), settings.AnalyticsKeywords, &AppAnalytics::TrackKeywordsParameter);
            trackChange(config.KVHKeywords2(), settings.AnalyticsKeywords2, &AppAnalytics::TrackKeywords2Parameter);
            trackChange(config.KVHKeywords3(), settings.AnalyticsKeywords3, &AppAnalytics::TrackKeywords3Parameter);
        });
}

void AppAnalytics::TrackABSegmentEvent(const std::string& segment)
{
    const AnalyticsCall call = AnalyticsCall::Event(Format("kvh_ab_segment_{0}", segment));
    SendTo(TypeIdOf<AppMetricaAnalyticsProvider>(), call);
    SendTo(TypeIdOf<AppsFlyerAnalyticsProvider>(), call);
    SetAbTestGroup(segment);
}

void AppAnalytics::TrackTestMode()
{
    Guard([&]
          { TrackProperty("is_test", Services().Get<RemoteConfigService>().IsCheatPanelEnabled() ? "yes" : "no"); });
}

void AppAnalytics::TrackDefaultProperties()
{
    Send(AnalyticsCall::DefaultProperty("purchaser_type", EnumName(PurchaserType::None)));
    Send(AnalyticsCall::DefaultPropertyCounter("open_rating", 0));
    Send(AnalyticsCall::DefaultPropertyCounter("open_achievements", 0));
}

void AppAnalytics::TrackSessionCount()
{
    Guard(
        [&]
        {
            if (const auto milestone = Services().Get<AnalyticsPlayerSettings>().CountSession())
                TrackEvent(Format("sessions_count_{0}", *milestone));
        });
}

void AppAnalytics::TrackDeviceInfoEvent()
{
    Guard(
        [&]
        {
            const auto& device = Services().Get<Device>();
            const AnalyticsMap network = DescribeNetwork(Services().Get<InternetConnectionInfoService>());
            TrackEventTargeted(
                "device_info",
                {{"device_model", device.Model},
                 {"gpu", device.GraphicsName},
                 {"cpu_type", device.ProcessorType},
                 {"system_memory_size", device.SystemMemorySize},
                 {"graphics_memory_size", device.GraphicsMemorySize},
                 {"os_version", DeviceInfo(device).GetDeviceOsVersion()},
                 {"resolution", DeviceInfo(device).GetDeviceResolution()},
                 {"network_info", network}},
                {TypeIdOf<AppMetricaAnalyticsProvider>()});
        });
}

void AppAnalytics::TrackMediaSourceReceivedEvent(const std::string& mediaSource)
{
    if (!EqualIgnoringCase(mediaSource, "organic"))
        Guard([&] { TrackEvent("_ms_af_received", {{"value", mediaSource}, {"level_id", Level()}}); });
}

void AppAnalytics::TrackMediaSourceLevel11Event()
{
    TrackEvent("_ms_lvl_11", "value", GetMediaSource());
}

void AppAnalytics::TrackMediaSourceLevel11ConfigEvent()
{
    Guard(
        [&]
        {
            const IJsonConfig& document =
                *Services().Get<RemoteConfigService>().RegisteredConfigs().At("advertising_config");
            TrackEvent("_ms_lvl_11_config", "version", document.Version().value_or(JsonConfigVersion()).ToString());
        });
}

void AppAnalytics::TrackMediaSourceLevel21Event()
{
    TrackEvent("_ms_lvl_21", "value", GetMediaSource());
}

void AppAnalytics::TrackPlayerLocalTime()
{
    Guard(
        [&]
        {
            const DateTime now = Services().Get<MyDtTime>().UtcNow();
            const TimeSpan offset{Services().Get<Clocks>().LocalOffsetTicks(now.Ticks())};
            TrackEvent(
                "local_time",
                {{"utc_now", Format("{0:MM/dd/yyyy HH:mm:ss}", now)}, {"utc_offset", TimeSpanText(offset)}});
        });
}

void AppAnalytics::TrackMigrateVersionEvent(int from, int to)
{
    TrackEvent("migrate_version", "migrate_from_to", Format("from_{0}_to_{1}", from, to));
}
