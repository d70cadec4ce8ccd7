#include "app/journeys/JourneyAds.h"

#include "ads/providers/IAdProvider.h"
#include "app/journeys/JourneyWorld.h"
#include "base/json/Records.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/house/HouseAdScreen.h"
#include "game/advertising/reports/AdRewardedAnalyticsContext.h"
#include "game/advertising/rewarded/AdRewardedHandler.h"
#include "services/ads/LocalAdCatalog.h"
#include "services/ads/LocalMediation.h"
#include "services/device/BuildSettings.h"

#include <algorithm>

namespace
{
bool IsAdReady(Advertise& advertise, const std::string& format)
{
    if (format != "rewarded" && format != "interstitial")
        throw ArgumentError("\"" + format + "\" is no full-screen format");
    return advertise.IsInitialized() &&
           (format == "rewarded" ? advertise.Rewarded() : advertise.Interstitial())->IsReady();
}

std::optional<std::string> FormatOnScreen(ForeignScreens& screens)
{
    const auto* ad = dynamic_cast<HouseAdScreen*>(screens.Current());
    return ad ? std::optional<std::string>(ad->IsVideo() ? "rewarded" : "interstitial") : std::nullopt;
}

// Skips the real time for which the game would wait before requesting another video.
void SkipWaitForNextVideo(JourneyPlayer& player)
{
    constexpr int maxSteps = 120;
    constexpr int framesPerStep = 2;
    Advertise& advertise = player.Services().Get<Advertise>();
    for (int step = 0; step < maxSteps && advertise.IsInitialized() && !IsAdReady(advertise, "rewarded"); ++step)
    {
        for (int frame = 0; frame < framesPerStep; ++frame)
            player.RunFrame();
        player.PassTime(std::min(1., 0.1 * step));
    }
}
}

JourneyAds::JourneyAds(JourneyWorld& world) : _world(world) {}

JourneyAds::~JourneyAds() = default;

void JourneyAds::Reset(const Json& options)
{
    _switches = std::make_unique<MediationSwitches>();
    _switches->Viewer = AdViewer::Watch;
    _switches->Fill = {{"interstitial", 0}, {"banner", 0}};
    _catalogKey.clear();
    _shown.clear();
    _paid = _ended = 0;
    if (const Json* switches = options.Find("ads"))
        Change(*switches);
}

void JourneyAds::BeforeStart(App& app)
{
    _handler.reset();
    app.Services().BindInstance(*_switches);
}

void JourneyAds::AfterStart(App& app)
{
    app.Services().Get<BuildSettings>().AdCatalogKey = _catalogKey;
    app.Services().Get<LocalMediation>().OnLogEntry.Add(this, &JourneyAds::OnLogEntry);
}

void JourneyAds::OnLogEntry(const MediationLogEntry& entry)
{
    if (entry.What != "opened" && entry.What != "strip")
        return;
    for (const MediationFormat format : EnumValues<MediationFormat>())
        _shown[SwitchName(format)] += int(std::ranges::count(LocalMediation::KnownUnits(format), entry.AdUnit));
}

void JourneyAds::Change(const Json& switches)
{
    _switches->Change(switches);
    const Json* options = switches.Find("catalog");
    if (!options)
        return;

    _catalogKey = options->At("key").AsText();
    // With "accepts", the server expects a different key from the one that the game has.
    const Json* accepted = options->Find("accepts");
    LocalAdCatalog catalog{.Key = accepted ? accepted->AsText() : _catalogKey};
    if (const Json* units = options->Find("units"))
        catalog.Units = ReadRecord<std::vector<std::string>>(*units);
    if (const Json* page = options->Find("page"))
        catalog.PageSize = size_t(page->AsInt());
    _world.Web().Handle(LocalAdCatalog::Address, catalog);
}

void JourneyAds::SetVideos(JourneyPlayer& player, const std::string& how)
{
    if (how != "watched" && how != "closed" && how != "none")
        throw ArgumentError("videos are \"watched\", \"closed\" or \"none\", not \"" + how + "\"");
    _switches->AreLoadsInstant = true;
    _switches->AreVideosWithheld = how == "none";
    if (how == "none")
        return;
    _switches->Fill["rewarded"] = 1;
    _switches->Viewer = how == "watched" ? AdViewer::Watch : AdViewer::Skip;
    if (player.IsRunning())
        SkipWaitForNextVideo(player);
}

bool JourneyAds::ClickVideo(AdsController& ads, RewardedPlacements placement)
{
    if (!_handler)
        _handler = std::make_unique<AdRewardedHandler>(ads, DialogNotificationScreen::HeaderOutScreen);
    return _handler->Show(
        placement, {this, [](JourneyAds& self) { ++self._paid; }}, {this, [](JourneyAds& self) { ++self._ended; }});
}

void JourneyAds::AddJourneyFunctions(JourneyFunctions& functions)
{
    // Sets the switches that the table names. They stay set when the game restarts.
    functions.Add("ads", [this](Json switches) { Change(switches); });
    // Sets how the next videos end: "watched" or "closed" early. With "none", there are no videos.
    functions.Add("videos", [this](JourneyPlayer& player, std::string how) { SetVideos(player, how); });
    functions.Add("banner", [this](bool isFilled) { _switches->Fill["banner"] = isFilled; });

    // "adReady" takes "rewarded" or "interstitial", and "adsShown" also takes "banner".
    functions.Add("adReady", [](Advertise& advertise, std::string format) { return IsAdReady(advertise, format); });
    functions.Add("adOnScreen", [](ForeignScreens& screens) { return FormatOnScreen(screens); });
    functions.Add("adsShown", [this](std::string format) { return _shown[format]; });

    // Starts a video as a button of this placement would, and returns whether one has started. It pays no goods.
    functions.Add(
        "video", [this](AdsController& ads, std::string placement)
        { return ClickVideo(ads, ParseEnum<RewardedPlacements>(placement)); });
    functions.Add(
        "videoCounts",
        [this]
        {
            Json counts = Json::Object();
            counts.Set("paid", _paid);
            counts.Set("ended", _ended);
            return counts;
        });
    // Whether a click is still waiting for the report of its video.
    functions.Add("videoPending", [](AdRewardedAnalyticsContext& context) { return context.Peek().has_value(); });
    functions.Add("adDebugger", [](AdsController& ads) { ads.ShowTestScreen(); });
    functions.AddWayOut("HouseAd/AdCloseButton");
}
