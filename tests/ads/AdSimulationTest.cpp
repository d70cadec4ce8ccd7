#include "ads/AdSimulation.h"
#include "base/json/Json.h"
#include "game/advertising/rewarded/RewardDecision.h"
#include "services/ads/LocalAdCatalog.h"

#include <cstdlib>

namespace
{
constexpr double MaxSimulatedFrame = 0.25;
// As in the packaged documents.
constexpr double ShowLimit = 10;
constexpr double RewardAfterHide = 2;
// Far more often than a unit without ads should be asked in five minutes.
constexpr size_t MaxLoadsWithoutAds = 40;
}

AdSimulation::AdSimulation(uint32_t seed, Totals& totals) : AdsRig(seed), _random(seed * 7919), _totals(totals)
{
    Mediation.OnLogEntry.Add(this, &AdSimulation::OnLogEntry);
    Mediation.OnEventDue.Add(this, &AdSimulation::InjectRandomFaults);
    const auto onFailed = [](AdSimulation& self, const std::string& unit, const MediationErrorPtr& error)
    {
        if (error->Code == MediationErrors::InvalidAdUnit)
            self._rejected.insert(unit);
    };
    for (const MediationFormat format : {MediationFormat::Interstitial, MediationFormat::Rewarded})
        Mediation.Callbacks(format).OnAdLoadFailed.Add(this, onFailed);
}

std::string AdSimulation::Play()
{
    ExceptionLog::Clear();
    Begin();
    // Some runs end while the ads are still starting.
    if (Chance(0.9))
    {
        PlayRandomly(_random.Range(20, 200));
        RunWithoutFaults();
        CheckNothingIsStuck();
        _faultRate = 0.2;
    }
    PlayRandomly(_random.Range(0, 10));
    for (int frames = _random.Range(0, 4); frames > 0; --frames)
        Frame();
    for (Request& request : _requests)
        request.IsCutOff = request.Answers == 0;
    if (Chance(0.8))
        DisposeAndCheck();
    else
        FreeAndCheck();

    for (const Request& request : _requests)
        CheckRequest(request);
    for (const std::string& entry : ExceptionLog::Entries())
        Expect(false, "logged: " + entry);
    return _failure;
}

void AdSimulation::Begin()
{
    const int kind = _random.Range(0, 3);
    _hasPlaceholder = kind == 2;
    _builtIn = kind == 0   ? AdDocuments::Packaged()
               : kind == 1 ? AdDocuments::WithSelectors()
                           : AdDocuments::WithEverythingElse();
    std::optional<AdConfiguration> remote;
    if (Chance(0.5))
        remote = Chance(0.5) ? AdDocuments::OtherUnits() : AdDocuments::WithSelectors();
    _hasUnitWithoutAds = _builtIn.Selectors && !remote;
    _minWatchedSeconds = Chance(0.5) ? AdDocuments::MinWatchedSeconds() : 0;
    _faultRate = PickOne({0.02, 0.1, 0.3});

    // The price of the banner stays the same, because its floor never falls far below what it has learnt.
    Switches.Price = {{"interstitial", 0.01}, {"rewarded", 0.01}, {"banner", 0.002}};
    Switches.StartFails = Chance(0.1);
    if (Chance(0.25))
        Block({"reef.invalid"});
    LocalAdCatalog catalog{.Key = "key", .PageSize = 3};
    if (Chance(0.7))
        catalog.Units = {AdDocuments::Unit("a1"), AdDocuments::Unit("b1"), AdDocuments::Unit("a2")};
    Web.Handle(LocalAdCatalog::Address, catalog);
    Web.SetDelay(PickOne({0., 3., 14., 20.}));

    _start = Launch(_builtIn, remote, PickOne({"key", "key", "key", "wrong", ""}));
    IAdEventStream& events = Controller->EventBus();
    events.SubscribeTo<AdStartedPayload>(this, [](auto& self, const auto& ad) { ++self._started[ad.TrackingId]; });
    events.SubscribeTo<AdFinishedPayload>(this, [](auto& self, const auto& ad) { ++self._finished[ad.TrackingId]; });
}

void AdSimulation::Frame(const std::function<void()>& update)
{
    const double seconds = _random.Range(0.005f, float(MaxSimulatedFrame));
    for (const auto& [request, event] : std::exchange(_undelivered, {}))
        _requests[request].Events.emplace(event, PlayTime + seconds);
    Step(seconds, update);
}

void AdSimulation::PlayRandomly(int requests)
{
    const size_t end = _requests.size() + size_t(requests);
    do
    {
        if (Chance(0.02))
            ChangeRandomCondition();
        Frame([&] { Act(); });
    } while (_requests.size() < end);
}

void AdSimulation::ChangeRandomCondition()
{
    const std::string unit = AdDocuments::Unit(PickOne({"a1", "a2", "a3", "b1", "b2", "b3", "c1", "c2"}));
    switch (_random.Range(0, 8))
    {
    case 0:
        Phone.IsConnected = Chance(0.75);
        return Web.SetOnline(Phone.IsConnected);
    case 1:
        return Pause(PickOne({0.5, 5., 60., 3600.}));
    case 2:
        Switches.Fill[unit] = PickOne({0., 0.5, 1., 1.});
        return;
    case 3:
        Switches.Error[unit] = Chance(_faultRate) ? PickOne({-1, -5001, -5603}) : 0;
        return;
    case 4:
        if (unit[14] != 'c')
            Switches.Price[unit] = PickOne({0.002, 0.01, 0.05});
        return;
    case 5:
        Switches.Expire = PickOne({0., 0., 4., 60.});
        return;
    case 6:
        return Web.SetDelay(PickOne({0., 3., 14., 20.}));
    default:
        Switches.StartFails = Switches.StartFails && Chance(0.7);
    }
}

void AdSimulation::InjectRandomFaults(const std::string& event)
{
    Switches.Lose.clear();
    Switches.Twice.clear();
    Switches.Late.clear();
    if (Chance(_faultRate))
        Switches.Lose = {event};
    if (Chance(_faultRate))
        Switches.Twice = {event};
    if (Chance(_faultRate))
        Switches.Late[event] = _random.Range(0.f, PickOne({1.f, 3.f, 12.f, 40.f}));
}

// What the game does in one frame.
void AdSimulation::Act()
{
    const bool isVideo = Chance(0.7);
    if (Chance((isVideo ? Videos() : Interstitials()).IsReady() ? 0.2 : 0.01))
    {
        Switches.Viewer = Chance(0.7) ? AdViewer::Watch : AdViewer::Skip;
        Switches.ShowFails = Chance(_faultRate / 2);
        IsAdClicked = Chance(0.2);
        Click(isVideo);
        if (Chance(0.15))
            Click(Chance(0.7));
    }
    if (Chance(0.03))
        Banner().Show("Level", {.IsAdaptive = Chance(0.95)});
    if (Chance(0.02))
        Banner().Hide();
    if (Chance(0.01))
        ClickBanner();
    if (Chance(0.02))
        Placeholder.Tap();
}

Task<> AdSimulation::Click(bool isVideo)
{
    const size_t index = _requests.size();
    _requests.push_back({.IsVideo = isVideo, .PlayTime = PlayTime});
    const double begin = Time.RealTime();
    const AdShowResult result = co_await (isVideo ? Videos() : Interstitials()).Show("Here");

    Request& request = _requests[index];
    const FullscreenResult outcome{result.IsSuccess, result.IsRewardReceived};
    ++request.Answers;
    request.Payments += isVideo && IsRewardEarned(outcome, Time.RealTime() - begin, _minWatchedSeconds);
    Expect(PlayTime - request.PlayTime <= ShowLimit + 2 * MaxSimulatedFrame, "a show answered too late");
}

void AdSimulation::OnLogEntry(const MediationLogEntry& entry)
{
    if (entry.What == "show")
    {
        const auto format = _requests.back().IsVideo ? MediationFormat::Rewarded : MediationFormat::Interstitial;
        _requests.back().Unit = entry.AdUnit;
        _requests.back().Show = entry.Show;
        const Json data = Json::Parse(Mediation.FindUnit(format, entry.AdUnit)->CustomData);
        _requests.back().TrackingId = data.At("tracking_id").AsText();
    }
    for (size_t i = _requests.size(); entry.Show != 0 && i-- > 0;)
        if (_requests[i].Unit == entry.AdUnit && _requests[i].Show == entry.Show)
        {
            _requests[i].IsWatched |= entry.What == "watched";
            return _undelivered.push_back({i, entry.What});
        }
}

void AdSimulation::RunWithoutFaults()
{
    _faultRate = 0;
    Switches.Fill.clear();
    _unitWithoutAds = _hasUnitWithoutAds ? AdDocuments::Unit(PickOne({"b1", "b2", "b3"})) : "";
    if (_hasUnitWithoutAds)
        Switches.Fill[_unitWithoutAds] = 0;
    Switches.Error.clear();
    Switches.Expire = 0;
    Switches.StartFails = false;
    Phone.IsConnected = true;
    Web.SetOnline(true);
    Web.SetDelay(0);

    // The game asks whether fullscreen ads are ready, but shows none. The banner waits for the end of the start,
    // because it would never come otherwise.
    bool isBannerShown = false;
    for (const double end = PlayTime + 300; PlayTime < end;)
        Frame(
            [&]
            {
                if (_start.IsEnded() && !std::exchange(isBannerShown, true))
                    Banner().Show("Level");
                if (Chance(0.1))
                    (Chance(0.5) ? Videos() : Interstitials()).IsReady();
            });
}

void AdSimulation::CheckNothingIsStuck()
{
    if (!Mediation.IsInitialized() || !_start.IsEnded() || !_start.Result())
        return Expect(Times("start").size() == 10, "the ads have not started");
    ++_totals.FaultFreeChecks;
    Expect(Videos().IsReady() || AreAllRejected(AdFormat::Reward), "no video is ready");
    Expect(Interstitials().IsReady() || AreAllRejected(AdFormat::Inter), "no interstitial is ready");

    const auto isLoadWithoutAds = [&](const MediationLogEntry& entry)
    { return entry.What == "load" && entry.AdUnit == _unitWithoutAds && entry.Time > Time.RealTime() - 300; };
    Expect(
        size_t(std::ranges::count_if(MediationLog, isLoadWithoutAds)) < MaxLoadsWithoutAds,
        "a unit without ads is asked too often");

    // One refresh interval, plus the wait after a floor that was too high.
    const auto isFreshBanner = [&](const MediationLogEntry& entry)
    { return entry.What == "loaded" && entry.AdUnit[14] == 'c' && entry.Time > Time.RealTime() - 75; };
    Expect(!BannerCard.empty() && std::ranges::any_of(MediationLog, isFreshBanner), "the banner is not fresh");
}

// After a rejection the library returns to the built-in units, so a format only has no ads when each of these is
// rejected or has none.
bool AdSimulation::AreAllRejected(AdFormat format) const
{
    return std::ranges::all_of(
        _builtIn.GetAdUnitList(format),
        [&](const auto& unit) { return _rejected.contains(unit) || unit == _unitWithoutAds; });
}

void AdSimulation::DisposeAndCheck()
{
    const std::vector bridges{
        Controller->Callbacks.Banner(), Controller->Callbacks.Interstitial(), Controller->Callbacks.Rewarded()};
    const Task<> disposal = Controller->DisposeAsync();
    Run(2);
    // The stand-in of the blocker inspects each ad one frame after its event.
    while (!MediationLog.empty() && MediationLog.back().Time == Time.RealTime())
        Step();

    Expect(disposal.Status() == TaskStatus::Done && _start.IsEnded(), "the disposal or the start has not ended");
    Expect(Queues.CountWaits() == 0, "a wait is left");
    Expect(!Placeholder.IsShown && BannerCard.empty(), "something is left on the screen");
    const auto areEmpty = [](const auto&... events) { return (events.IsEmpty() && ...); };
    for (const auto& to : bridges)
        Expect(
            areEmpty(
                to->AdLoaded, to->AdLoadFailed, to->AdDisplayFailed, to->AdHidden, to->AdClicked, to->AdRevenuePaid,
                to->AdReceivedReward, to->AdExpiredAdReloaded, to->AdCreativeIdGenerated),
            "a listener is left");
    Expect(Mediation.Callbacks(MediationFormat::Rewarded).OnAdHidden.IsEmpty(), "the service is still heard");
    Expect(!Blocker || Blocker->OnShouldLoadNewAd.IsEmpty(), "the blocker is still heard");

    for (const Request& request : _requests)
    {
        Expect(request.Answers == 1, "a show has no answer");
        if (request.IsCutOff)
            _finished[request.TrackingId] = 1;
    }
    Expect(_started == _finished, "not all that has started has finished once");
}

// Frees the library as the end of the process does: without Dispose, in the middle of its work.
void AdSimulation::FreeAndCheck()
{
    const size_t logSize = MediationLog.size();
    Controller.reset();
    Expect(MediationLog.size() == logSize, "the end has sent a command");
    Run(0.5);
}

void AdSimulation::CheckRequest(const Request& request)
{
    ++_totals.Requests;
    _totals.Shows += request.Show != 0;
    _totals.Paid += request.Payments;
    const std::string name = "show " + std::to_string(request.Show) + " of " + request.Unit;
    Expect(request.Show == 0 || _started[request.TrackingId] == 1, name + " has not started once");
    Expect(request.Payments <= (request.Show != 0), name + " has paid too much");
    if (!request.IsVideo || request.IsCutOff || _hasPlaceholder)
        return;
    if (_minWatchedSeconds > 0)
        return Expect(!request.IsWatched || request.Payments == 1, name + " was watched for nothing");

    constexpr double Never = 1e9;
    const auto timeOf = [&](const char* event)
    { return request.Events.contains(event) ? request.Events.at(event) - request.PlayTime : Never; };
    const double reward = timeOf("reward");
    const double hidden = timeOf("hidden");
    const double end = std::min(std::max(reward, hidden), std::min(reward, hidden) + RewardAfterHide);
    if (std::abs(end - ShowLimit) <= MaxSimulatedFrame || std::abs(reward - hidden - RewardAfterHide) < 0.001)
        return;
    _totals.JudgedByEvents += request.Show != 0;
    const bool isEarned = reward < hidden + RewardAfterHide && end < ShowLimit;
    Expect(request.Payments == isEarned, name + (isEarned ? " has lost its reward" : " has invented a reward"));
}

void AdSimulation::Expect(bool holds, const std::string& what)
{
    if (holds || !_failure.empty())
        return;
    _failure = what + " at " + std::to_string(Time.RealTime()) + ", after:";
    for (size_t i = MediationLog.size() - std::min<size_t>(MediationLog.size(), 30); i < MediationLog.size(); ++i)
        _failure += "\n  " + std::to_string(MediationLog[i].Time) + " " + MediationLog[i].What + " " +
                    MediationLog[i].AdUnit + " " + std::to_string(MediationLog[i].Show);
}

TEST(AdSimulationTest, NoRewardIsLostOrDoubledAndNoUnitGetsStuck)
{
    const int requests = std::getenv("TESSARINE_LONG") ? 300'000 : 20'000;
    AdSimulation::Totals totals;
    uint32_t seed = 0;
    while (totals.Requests < requests)
        ASSERT_EQ(AdSimulation(++seed, totals).Play(), "") << "seed " << seed;

    std::printf(
        "%u runs, %d requests, %d shows, %d paid, %d judged by their events, %d checks without faults\n", seed,
        totals.Requests, totals.Shows, totals.Paid, totals.JudgedByEvents, totals.FaultFreeChecks);
    EXPECT_GT(totals.Shows, requests / 3);
    EXPECT_GT(totals.JudgedByEvents, requests / 20);
    EXPECT_GT(totals.FaultFreeChecks, int(seed) / 2);
}
