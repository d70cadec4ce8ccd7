#include "base/text/Split.h"
#include "bi/BiClientFixture.h"
#include "bi/data/BiPrefsStorage.h"
#include "bi/properties/Segmentation.h"

namespace
{
using BiAnalyticsTest = BiClientFixture;

class CoinsOfBiTest : public Bi::BaseProperty<int>
{
public:
    explicit CoinsOfBiTest(const int& coins) : _coins(coins) {}

    std::string_view Key() const override { return "coins"; }
    int Value() override { return _coins >= 0 ? _coins : throw InvalidState("no coins"); }

private:
    const int& _coins;
};

class SegmentsOfBiTest : public Bi::IBiSegmentationService
{
public:
    Task<Bi::SegmentsFetchResult> Fetch(bool, CancelToken) override
    {
        ++Fetches;
        return Task<Bi::SegmentsFetchResult>::From();
    }
    std::vector<Bi::SegmentModel> GetSegments() const override { return Segments; }
    std::vector<std::string> GetFetchTriggerEvents() const override { return {"first_launch"}; }

    std::vector<Bi::SegmentModel> Segments = {{"payer", true, {{"analytics_key", "p"}}}};
    int Fetches = 0;
};
}

TEST_F(BiAnalyticsTest, ARecordTellsOfThePlayerAtTheMomentOfItsEvent)
{
    Hardware.OperatingSystem = "Android OS 13 / API-33";
    int coins = 5;
    Bi::Properties properties;
    properties.push_back(std::make_unique<CoinsOfBiTest>(coins));
    Build();
    Client->SetAbTestGroup("B").SetAbTestGroup("").SetFirestoreId("user").SetFirestoreId("");
    Client->Init(std::move(properties), "attribution", {"FR", ""});
    coins = 7;
    Client->Events()->SendCurrencyIncome(
        Bi::SourceTypes::Spins, "wheel", Bi::CurrencyTypes(25), Bi::MonetizationTypes::Iap, 3, 30);

    ASSERT_EQ(NamesIn(Accepted), (Texts{"first_launch", "new_session", "currency_income"}));
    EXPECT_EQ(Accepted[0].At("event_data").Write(), R"({"event_name":"first_launch"})");
    const std::string id = Accepted[2].At("main_data").At("event_id").AsText();
    EXPECT_EQ(id.size(), 36u);
    EXPECT_EQ(
        Replace(Accepted[2].Write(), id, "ID"),
        R"({"main_data":{"event_id":"ID","build_version":"5.25","build_number":1,"device_time":1772323200002,)"
        R"("platform":"android","time_zone":"00:00","app_id":"game","install_build_version":"5.25",)"
        R"("ab_test_group":"B","install_build_number":1,"active_day":1,"first_launch":1772323200000,)"
        R"("day_from_install":0,"appmetrica_id":"","appsflyer_id":"attribution","is_test":false,"playtime":0,)"
        R"("session_number":1,"country":"FR","device_info":{"device_model":"","gpu":"","cpu_type":"",)"
        R"("system_memory_size":0,"graphics_memory_size":0,"os_version":"13","resolution":"0x0"},)"
        R"("client_version":10203,"firestore_id":"","active_segments":[],"install_package":"undefined"},)"
        R"("state":{"coins":7},"event_data":{"event_name":"currency_income","event_data":{"source_type":"spins",)"
        R"("source_name":"wheel","currency":"25","monetization_type":"iap","amount":3,"value_in_coins":30},)"
        R"("event_version":1}})");

    coins = -1;
    Client->SendEvent("test", {});
    Client->SendEvent("test", {});
    EXPECT_EQ(Accepted.back().At("state").Write(), "{}");
    EXPECT_EQ(Errors, Texts{"no coins"});
}

TEST_F(BiAnalyticsTest, BeforeInitEventsAreDroppedAndActionsWait)
{
    Build();
    int actions = 0;
    Client->SendEvent("test", {});
    Client->ListenInitializeOrFire([] { throw InvalidState("broken action"); });
    Client->ListenInitializeOrFire([&] { ++actions; });
    EXPECT_EQ(Client->Events(), nullptr);
    EXPECT_EQ(actions, 0);

    Client->Init({}, "first", {}).Init({}, "second", {});
    Client->ListenInitializeOrFire([&] { ++actions; });
    EXPECT_EQ(actions, 2);
    EXPECT_EQ(Errors, Texts{"broken action"});
    EXPECT_EQ(NamesIn(Accepted), (Texts{"first_launch", "new_session"}));
    EXPECT_EQ(MainData().At("appsflyer_id").AsText(), "first");
}

TEST_F(BiAnalyticsTest, WithoutAHostNothingLeavesAndOldEventsWait)
{
    Host = "";
    Start();
    Client->SetConfig(R"({"SingleRequestUrl":"https://bi/event","EventList":["test"]})");
    Client->SendEvents({{"test", {}}});
    Run(10);
    EXPECT_EQ(Accepted.size(), 3u);
    EXPECT_FALSE(std::filesystem::exists(PathOf("BI")));

    PutFile("BI/Events/4", "{\"old\":1}\n");
    Start();
    Run(10);
    EXPECT_EQ(Web.RequestedUrls(), Texts());

    Host = "https://bi/";
    Start();
    Run(10);
    EXPECT_EQ(Posts, Texts{R"([{"old":1}])"});
}

TEST_F(BiAnalyticsTest, OnlyAValidConfigurationCountsAndItHoldsInLaterRuns)
{
    const auto sentAs = [&](const char* name)
    {
        Accepted.clear();
        Client->SendEvent(name, {});
        return Accepted.empty() ? "" : NameOf(Accepted[0]);
    };
    Start();
    Client->SetConfig(R"({"SessionTimeout":1,"EventList":["a"],"BatchSize":"large"})");
    EXPECT_EQ(Errors.size(), 1u);
    EXPECT_EQ(Settings->Config.SessionTimeout, 600);
    EXPECT_EQ(sentAs("test"), "test");

    Client->SetConfig(R"({"SingleRequestUrl":"","EventList":["a"],"EventMap":{"a":"x","b":"ad_loaded"}})");
    Start();
    EXPECT_EQ(Settings->Config.SingleRequestUrl, "https://bi/event");
    EXPECT_EQ(sentAs("test"), "");
    EXPECT_EQ(CountLogged("Event test was rejected by filters"), 1);
    EXPECT_EQ(sentAs("a"), "a");
    EXPECT_EQ(sentAs("b"), "ad_loaded");
    EXPECT_EQ(Accepted[0].At("event_data").At("event_version").AsInt(), 2);

    Client->SetConfig(R"({"SessionTimeout":5})");
    EXPECT_EQ(sentAs("a"), "");

    Saved.SetString("bi_analytics_user_data", R"({"Data":{"config":"{broken"}})");
    Start();
    EXPECT_EQ(sentAs("test"), "test");
    EXPECT_EQ(Saved.GetString("bi_analytics_user_data").find("config"), std::string::npos);
}

TEST_F(BiAnalyticsTest, ASessionEndsWithALongPauseAndCountsTimeInFocusOnly)
{
    Start();
    Run(30);
    Away(600);
    Run(20);
    EXPECT_EQ(NamesIn(Accepted), (Texts{"first_launch", "new_session"}));

    // The events about the player's return come before the game's first event.
    Accepted.clear();
    Away(601);
    const Json mainData = MainData();
    ASSERT_EQ(NamesIn(Accepted), (Texts{"end_session", "new_session", "test"}));
    EXPECT_EQ(DataOf(Accepted[0]), R"({"session_duration":"50"})");
    EXPECT_EQ(Accepted[0].At("main_data").At("session_number").AsInt(), 1);
    EXPECT_EQ(DataOf(Accepted[1]), R"({"state":"background"})");
    EXPECT_EQ(mainData.At("session_number").AsInt(), 2);
    EXPECT_EQ(mainData.At("playtime").AsInt(), 50);

    // The window is closed an hour after it has lost the focus.
    Run(7);
    LifeCycle.NotifyFocus(false);
    MachineClock.Advance(3600);
    EXPECT_EQ(MainData().At("playtime").AsInt(), 57);
    LifeCycle.NotifyQuit();
    Start();
    ASSERT_EQ(NamesIn(Accepted), (Texts{"end_session", "new_session"}));
    EXPECT_EQ(DataOf(Accepted[0]), R"({"session_duration":"7"})");
    EXPECT_EQ(DataOf(Accepted[1]), R"({"state":"default"})");
    EXPECT_EQ(MainData().At("playtime").AsInt(), 57);
    EXPECT_EQ(MainData().At("session_number").AsInt(), 3);

    // The previous run was killed before its first pause. The next one must not report the end of the earlier session
    // again.
    Start();
    EXPECT_EQ(NamesIn(Accepted), Texts{"new_session"});
}

TEST_F(BiAnalyticsTest, CrashesAreReportedOnce)
{
    Crashes = {{{.Type = "anr", .Date = 12, .Source = "watch", .WasRelaunchedDueToAnr = true}}, "id"};
    Start();
    Away(1);
    Run(1);
    ASSERT_EQ(NamesIn(Accepted), (Texts{"first_launch", "new_session", "crash_info"}));
    EXPECT_EQ(
        DataOf(Accepted[2]),
        R"({"crash_info":{"crash_id":"id","crashes":[{"type":"anr","date":12,"source":"watch","message":"",)"
        R"("stack_trace":"","background":false,"was_restart":true}]}})");
}

TEST_F(BiAnalyticsTest, TheClocksOfARecordFollowTheDevice)
{
    Start();
    const int64_t first = MainData().At("device_time").AsInt64();
    MachineClock.SetUtcTicks(MachineClock.UtcTicks() - 500 * TimeSpan::TicksPerMillisecond);
    EXPECT_EQ(MainData().At("device_time").AsInt64(), first + 1);
    MachineClock.SetUtcTicks(MachineClock.UtcTicks() - 2 * TimeSpan::TicksPerSecond);
    EXPECT_LT(MainData().At("device_time").AsInt64(), first - 2000);

    for (const double hours : {23.0, 2.0, 1.0})
    {
        MachineClock.Advance(hours * 3600);
        Client->Tick();
    }
    EXPECT_EQ(MainData().At("active_day").AsInt(), 2);
    EXPECT_EQ(MainData().At("day_from_install").AsInt(), 1);

    const std::pair<int, const char*> zones[] = {{180, "+03:00"}, {345, "+05:45"}, {-300, "-05:00"}, {-210, "-03:-30"}};
    for (const auto& [minutes, text] : zones)
    {
        MachineClock.SetLocalOffsetTicks(minutes * TimeSpan::TicksPerMinute);
        EXPECT_EQ(MainData().At("time_zone").AsText(), text);
    }
}

TEST_F(BiAnalyticsTest, TheCountryIsAskedForUntilItIsKnown)
{
    const auto lookUps = [&] { return std::ranges::count(Web.RequestedUrls(), "https://bi/api/v1/user-lookup"); };
    CountryAnswer = "no answer";
    Start();
    EXPECT_EQ(lookUps(), 1);
    Run(1);
    EXPECT_EQ(CountLogged("Location request was error"), 1);

    CountryAnswer = R"({"country":"DE"})";
    EXPECT_EQ(MainData().At("country").AsText(), "Unknown");
    Run(1);
    EXPECT_EQ(MainData().At("country").AsText(), "DE");
    EXPECT_EQ(lookUps(), 2);

    Build();
    Client->Init({}, "", {"FR", ""});
    EXPECT_EQ(MainData().At("country").AsText(), "DE");
    EXPECT_EQ(Errors, Texts());
}

// Every report would repeat it.
TEST_F(BiAnalyticsTest, AnEndlessCountryIsNone)
{
    CountryAnswer = R"({"country":")" + std::string(10'000, 'x') + "\"}";
    Start();
    Run(1);
    EXPECT_EQ(MainData().At("country").AsText(), "Unknown");
}

TEST_F(BiAnalyticsTest, ARegionWithoutACountryLeavesItUnknown)
{
    Build();
    Client->Init({}, "", {"", "Bavaria"});
    EXPECT_EQ(MainData().At("country").AsText(), "Unknown");
}

TEST_F(BiAnalyticsTest, DamagedSavedValuesDoNotStopTheClient)
{
    Saved.SetString(
        "bi_analytics_user_data",
        R"({"Data":{"SessionNumber":"x","FirstLaunchDate":"9223372036854775807","LastSessionDate":"-9000000000000000000",
            "NeedTrackFirstLaunch":"?"}})");
    Start();
    EXPECT_EQ(MainData().Members().size(), 24u);
    EXPECT_EQ(MainData().At("session_number").AsInt(), 1);
    EXPECT_EQ(Errors, Texts());
}

TEST_F(BiAnalyticsTest, APurchaseIsReportedWithOrWithoutItsOrder)
{
    Start();
    const std::string receipt = R"({"Payload":"{\"json\":\"{\\\"orderId\\\":\\\"A-1\\\"}\"}"})";
    Client->Events()->SendIapPurchaseCompleted("coins", receipt, "EUR", 4.02, 4.5, 10, "shop");
    EXPECT_EQ(
        DataOf(Accepted.back()), R"({"product_id":"coins","order_id":"A-1","currency":"EUR","price_in_currency":4.02,)"
                                 R"("price_in_usd":4.5,"discount":10,"location":"shop"})");
    Client->Events()->SendIapPurchaseCompleted("coins", "garbage", "EUR", 1, 1, 0, "shop");
    EXPECT_EQ(Json::Parse(DataOf(Accepted.back())).At("order_id").AsText(), "");
}

TEST_F(BiAnalyticsTest, SegmentsRideAlongAndAreFetchedAfterTheirEvents)
{
    SegmentsOfBiTest service;
    Build();
    Client->SetSegmentationService(service).Init({}, "", {});
    Client->SendEvent("iap_purchase_completed", {});
    service.Segments[0].WasApplied = false;
    EXPECT_EQ(
        MainData().At("active_segments").Write(), R"([{"rule_name":"payer","analytics_key":"p","was_applied":true}])");
    EXPECT_EQ(service.Fetches, 2);
    Client.reset();
}

TEST_F(BiAnalyticsTest, TheValidatorNamesWhatWaitsAndWhatCameTwice)
{
    Build();
    const auto report = Client->ActivateEventValidationFunc(true);
    EXPECT_EQ(report(), "Cannot get events validation info: BI not initialized.");
    Client->Init({}, "", {});
    Run(1);
    EXPECT_EQ(report(), "Events validation info: Currently, all events accepted into BI have been sent to the server.");

    Answer = 503;
    const std::string id = MainData().At("event_id").AsText();
    Run(1);
    EXPECT_EQ(report(), "Events validation info:\n\n1. Waits for sending: " + id + "\n");
    Answer = 201;
    Run(5);
    EXPECT_NE(report().find("After the last check, 1 events were successfully sent"), std::string::npos);

    // The end of a session goes out once, unless the device gets its old data back.
    LifeCycle.NotifyQuit();
    const auto data = [&] { return Json::Parse(Saved.GetString("bi_analytics_user_data")).At("Data"); };
    const Json end = data().At("EndSessionEventData");
    for (int run = 0; run < 2; ++run)
    {
        Client.reset();
        Json restored = Json::Object();
        restored.Set("Data", data()).Set("EndSessionEventData", end);
        Saved.SetString("bi_analytics_user_data", restored.Write());
        Start();
        Run(1);
        Client->SetFirestoreId("saves");
    }
    const std::string twice = Client->ActivateEventValidationFunc(true)();
    EXPECT_NE(twice.find("!! Received 2 duplicates for sending: "), std::string::npos);
    EXPECT_NE(twice.find("!! Has sent to server 2 duplicates: "), std::string::npos);
    EXPECT_EQ(
        Client->ActivateEventValidationFunc(false)(),
        "Cannot get events validation info: BI events validator is disabled.");
}

TEST_F(BiAnalyticsTest, DamagedCountsOfTheValidatorBeginAnew)
{
    Saved.SetString(
        "bi_analytics_user_data",
        R"({"Data":{"TestValidatorEnabled":"True","TestValidatorSentEventsIdMap":"{broken"}})");
    Start();
    Run(1);
    EXPECT_NE(Client->ActivateEventValidationFunc(true)().find("have been sent"), std::string::npos);
    EXPECT_EQ(Errors, Texts());
}

TEST_F(BiAnalyticsTest, SavedValuesKeepTheirStoredForms)
{
    Bi::InternalDataContainer data(Saved);
    data.SetDouble("d", 1.5);
    data.SetDecimal("m", Decimal::Parse("0.25"));
    data.SetBool("b", true);
    data.SetString("t", "x");
    EXPECT_FALSE(Saved.HasKey("bi_analytics_user_data"));
    data.Delete("missing");
    EXPECT_EQ(
        Saved.GetString("bi_analytics_user_data"), R"({"Data":{"d":"1.50000","m":"0.25000","b":"True","t":"x"}})");
    EXPECT_EQ(data.GetFloat("d", 0), 1.5f);
    EXPECT_EQ(data.GetInt("t", 7), 0);
    EXPECT_EQ(data.GetInt("missing", 7), 7);

    // Within a run nothing is rounded, and each kind remembers its own value until the key is deleted.
    data.SetDouble("d", 0.1234567);
    data.SetInt("t", 3);
    data.Save();
    EXPECT_EQ(data.GetDouble("d", 0), 0.1234567);
    EXPECT_EQ(data.GetString("t", ""), "x");
    EXPECT_EQ(Bi::InternalDataContainer(Saved).GetDouble("d", 0), 0.12346);
    EXPECT_EQ(Bi::InternalDataContainer(Saved).GetString("t", ""), "3");
    data.Delete("t");
    EXPECT_EQ(data.GetString("t", "none"), "none");

    Bi::BiPrefsStorage prefs(Saved);
    prefs.SetDateTime("never", {});
    prefs.SetDateTime("epoch", DateTime::UnixEpoch());
    prefs.SetEnum("day", DayOfWeek::Friday);
    Saved.SetInt("two", 2);
    Saved.SetString("long", " 1,200 ");
    EXPECT_EQ(Saved.GetString("never"), "-1");
    EXPECT_EQ(Saved.GetString("epoch"), "116444736000000000");
    EXPECT_EQ(prefs.GetDateTime("epoch"), DateTime::UnixEpoch());
    EXPECT_EQ(prefs.GetDateTime("never", DateTime::Max()), DateTime());
    EXPECT_EQ(prefs.GetEnum<DayOfWeek>("day"), DayOfWeek::Friday);
    EXPECT_FALSE(prefs.GetBool("two", true));
    EXPECT_EQ(prefs.GetLong("long"), 1200);
    EXPECT_EQ(prefs.GetFloat("day", 3), 3);
}
