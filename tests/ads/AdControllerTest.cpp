#include "ads/AdsRig.h"
#include "ads/catalog/AdUnitCatalog.h"
#include "base/json/Records.h"
#include "services/ads/LocalAdCatalog.h"

namespace
{
template <bool Fails>
class RecordingNetwork : public ICustomNetwork
{
public:
    explicit RecordingNetwork(std::string& steps) : _steps(steps) {}

    bool IsInitialized() const override { return false; }

    Task<> InitializeBeforeMediation(const AdSettings&) override
    {
        _steps += "before ";
        co_return;
    }

    Task<> InitializeAfterMediation(const AdSettings&) override
    {
        _steps += "after ";
        return Fails ? throw std::runtime_error("no") : Task<>::From();
    }

private:
    std::string& _steps;
};

class FailingController : public AdController
{
public:
    using AdController::AdController;
    int Failures = 0;

private:
    Task<> BeforeInitializeProviders(const AdSettings&) override
    {
        if (Failures-- > 0)
            throw std::runtime_error("no");
        co_return;
    }
};

class AdControllerTest : public AdsFixture
{
protected:
    // Lets the catalogue know only these units.
    void Serve(const std::vector<std::string>& shortNames, size_t pageSize = 1000)
    {
        std::vector<std::string> units;
        for (const std::string& name : shortNames)
            units.push_back(AdDocuments::Unit(name));
        Web.Handle(LocalAdCatalog::Address, LocalAdCatalog{"key", units, pageSize});
    }

    // Starts with the remote units, and returns the verdicts about the rewarded one.
    std::string StartAndGetVerdicts(double seconds = 2)
    {
        Launch(AdDocuments::Packaged(), AdDocuments::OtherUnits(), "key");
        Run(seconds);
        std::string verdicts;
        for (const AdValidatedPayload& verdict : Verdicts)
            if (verdict.AdUnit.ends_with("b2"))
                verdicts += (verdict.IsValid ? "+" : "-") + verdict.Reason;
        return verdicts;
    }
};
}

TEST_F(AdControllerTest, InitializationIsTriedTenTimesAndReportedOnceForEachOutcome)
{
    std::string steps;
    Networks.AddCustomNetwork(std::make_shared<RecordingNetwork<true>>(steps))
        .AddCustomNetwork(std::make_shared<RecordingNetwork<true>>(steps))
        .AddCustomNetwork(std::make_shared<RecordingNetwork<false>>(steps));
    FailingController controller(World, {}, Networks, nullptr);
    std::string reported;
    controller.EventBus().SubscribeTo<AdInitializedPayload>([&](const auto& start) { reported += start.Status + " "; });
    EXPECT_THROW(controller.GetProvider<IBannerAdProvider>(AdFormat::Banner), MissingKey);
    EXPECT_FALSE(
        controller.Initialize(std::make_shared<AdSettings>("", 5, 0, AdConfiguration(), std::nullopt, "")).Result());

    controller.Failures = 12;
    const auto settings = std::make_shared<AdSettings>("", 5, 0, AdDocuments::Packaged(), AdConfiguration(), "");
    const Task<bool> failed = controller.Initialize(settings);
    EXPECT_EQ(steps, "before before after after ");
    EXPECT_TRUE(settings->ActualConfig->IsValid());
    Run(47);
    EXPECT_TRUE(!failed.Result() && controller.Failures == 2);

    const Task<bool> succeeded = controller.Initialize(settings);
    Run(11);
    EXPECT_TRUE(succeeded.Result() && controller.Initialize(settings).Result());
    EXPECT_EQ(reported, "failure success ");
}

TEST_F(AdControllerTest, ARejectedUnitFallsBackOnceAndABuiltInOneStaysPaused)
{
    Switches.Error = {{AdDocuments::Unit("b2"), -5603}, {"interstitial", -5603}};
    Start(AdDocuments::Packaged(), AdDocuments::OtherUnits());
    Run(100);
    EXPECT_TRUE(Videos().IsReady());
    EXPECT_EQ(Interstitials().State(), FullscreenStates::Paused);
    for (const char* unit : {"a1", "a2", "b1", "b2"})
        EXPECT_EQ(Times("load", unit).size(), 1u) << unit;
    EXPECT_TRUE(Web.RequestedUrls().empty());
}

TEST_F(AdControllerTest, AFallBackWaitsForTheRunningVideoAndKeepsTheBannerOnScreen)
{
    Serve({"a2"});
    Web.SetDelay(10);
    Start(AdDocuments::Packaged(), AdDocuments::OtherUnits(), "key");
    Banner().Show("Level");
    Switches.Late["reward"] = 1;
    EXPECT_TRUE(Watch(Videos()).IsRewardReceived);
    EXPECT_EQ(Times("strip", "c1").size(), 1u) << "the verdict came during the video";
    Run(2);
    EXPECT_TRUE(Watch(Videos()).IsRewardReceived);
    EXPECT_TRUE(Times("show", "b2").size() == 1 && Times("show", "b1").size() == 1 && Times("load", "a1").empty());
}

TEST_F(AdControllerTest, TheCatalogueIsReadInPagesAndServesFromItsFileForADay)
{
    World.ApplicationIdentifier = "our game";
    Serve({"a2", "c2", "b2"}, 2);
    EXPECT_EQ(StartAndGetVerdicts(), "+");
    const std::string page = std::string(LocalAdCatalog::Address) + "?limit=1000&offset=";
    const std::string rest = "&disabled=false&platform=android&package_name=our%20game";
    EXPECT_EQ(Web.RequestedUrls(), (std::vector{page + "0" + rest, page + "2" + rest}));

    Web.SetOnline(false);
    EXPECT_EQ(StartAndGetVerdicts(), "+");
    Web.SetOnline(true);
    Serve({"a2"});
    EXPECT_EQ(StartAndGetVerdicts(), "+-Ad Unit not found");
    Serve({});
    EXPECT_EQ(StartAndGetVerdicts(), "+catalog_empty");
    Web.SetOnline(false);
    EXPECT_EQ(StartAndGetVerdicts(), "+catalog_not_synced");
    Pause(86400);
    EXPECT_EQ(StartAndGetVerdicts(), "+catalog_failed");

    const std::string file = AdUnitCatalogFileStorage::DefaultFileName;
    EXPECT_TRUE(Storage.Exists(file));
    Storage.Write(file, "{\"Items\":[");
    EXPECT_EQ(StartAndGetVerdicts(), "+catalog_failed");
    EXPECT_FALSE(Storage.Exists(file));
}

TEST_F(AdControllerTest, ACatalogueRequestThatThrowsIsRetried)
{
    Web.Handle(LocalAdCatalog::Address, [](const HttpRequest&) -> HttpResponse { throw std::runtime_error("no"); });
    EXPECT_EQ(StartAndGetVerdicts(), "+catalog_failed");
    Serve({"a2"});
    Run(5);
    EXPECT_TRUE(Times("load", "b1").size() == 1 && Times("load", "c1").empty());
}

TEST_F(AdControllerTest, TheParametersOfAUnitReachTheServiceBeforeItsFirstRequest)
{
    AdConfiguration document = AdDocuments::Packaged();
    const auto parameters = ReadRecord<ExtraParamsConfiguration>(R"({"ExtraParams":{"colour":"teal"}})");
    document.Rewards->front()->AdUnitConfiguration->ExtraParams = parameters;
    document.Banners->front()->AdUnitConfiguration->ExtraParams = parameters;
    std::string received;
    Mediation.OnLogEntry.Add(
        [&](const MediationLogEntry& entry)
        {
            for (const MediationFormat format : {MediationFormat::Rewarded, MediationFormat::Banner})
                if (const auto* unit = Mediation.FindUnit(format, entry.AdUnit); unit && entry.What == "load")
                    received += unit->Parameters.contains("colour") ? unit->Parameters.at("colour") + " " : "none ";
        });
    Start(document);
    Banner().Show("Level");
    Run(1);
    EXPECT_EQ(received, "teal teal ");
}

TEST_F(AdControllerTest, ABadCatalogueAnswerIsRetriedUntilDispose)
{
    const std::vector<std::string> answers{
        "",
        "[",
        "null",
        R"({"status_code":201,"data":{"items":[]}})",
        R"({"data":{}})",
        R"({"data":{"items":[null,{"id":"00000000000000B2","ad_format":" Banner "},{"id":"00000000000000b2",
            "ad_format":"reward","disabled":true}]}})"};
    size_t asked = 0;
    Web.Handle(
        LocalAdCatalog::Address, [&](const HttpRequest&) { return ScriptedHttpClient::Ok(answers.at(asked++)); });
    EXPECT_EQ(StartAndGetVerdicts(199), "+catalog_failed");
    EXPECT_EQ(asked, 5u);
    asked = 4;
    EXPECT_EQ(StartAndGetVerdicts(6), "+catalog_failed-Invalid format");

    // A catalogue with an endless number of pages.
    Web.Handle(
        LocalAdCatalog::Address, [](const HttpRequest&)
        { return ScriptedHttpClient::Ok(R"({"data":{"items":[{}],"pagination":{"has_more":true}}})"); });
    const size_t before = Web.RequestedUrls().size();
    StartAndGetVerdicts(9);
    Controller->Dispose();
    Run(100);
    EXPECT_EQ(Web.RequestedUrls().size() - before, 50u);
    EXPECT_EQ(Queues.CountWaits(), 0);
}
