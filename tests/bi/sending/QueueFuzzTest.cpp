#include "base/json/Json.h"
#include "base/text/Split.h"
#include "bi/BiFixture.h"
#include "bi/checking/EventsReceiveAndSendValidator.h"
#include "bi/data/InternalDataContainer.h"
#include "bi/sending/SendingChain.h"
#include "engine/frame/Wait.h"

#include <random>
#include <set>

namespace
{
// Small buckets, a small window, and a world in which the network, the disk and the process fail by chance.
class QueueFuzzTest : public BiFixture, public Object, public Bi::ISendEventService
{
protected:
    bool Happens(double chance) { return std::uniform_real_distribution()(Dice) < chance; }
    int RandomBelow(int limit) { return int(Dice() % unsigned(limit)); }

    Task<Bi::RequestResultInfo> SendEvent(std::string payload) override
    {
        const int life = Life;
        const bool reachesServer = IsOnline && !IsDead;
        co_await Wait::Seconds(RandomBelow(3));
        if (!reachesServer || life != Life)
            co_return Bi::RequestResultInfo{};
        const Json body = Json::Parse(payload);
        for (const Json& record : body.IsArray() ? body.Items() : std::vector<Json>(1, body))
            ++Arrivals[record.Write()];
        co_return Bi::RequestResultInfo{Bi::RequestStatusCode::Success, 201};
    }

    bool MayStep(std::string_view step, const Bi::Path& path)
    {
        const bool isWrite = step != "read" && step != "list";
        if (IsDead || (isWrite && Happens(IsDiskBad ? 0.9 : RefusalChance)))
            return false;
        if (step == "replace")
        {
            const Bi::Path folder = path.parent_path().parent_path();
            std::set<std::string>& reached = folder.filename() == "CacheBucket" ? ReachedCache : ReachedQueue;
            for (const std::string& line : Split(*ReadWholeFile(folder / "Temp" / path.filename()), "\n"))
                if (!line.empty())
                    reached.insert(line);
        }
        IsDead = Happens(DeathChance);
        return true;
    }

    void Restart()
    {
        Chain.reset();
        ++Life;
        IsDead = false;
        Chain.emplace(Settings, Data, Io, *this, Validator, Silence);
        Chain->Initialize();
    }

    void PassSeconds(int seconds)
    {
        for (; seconds > 0; --seconds)
            Step(1);
    }

    void Play(int seed)
    {
        Dice.seed(unsigned(seed));
        const bool hasDeaths = seed & 1;
        const bool hasRefusals = seed & 2;
        DeathChance = hasDeaths ? 0.004 : 0;
        RefusalChance = hasRefusals ? 0.05 : 0;
        Settings.Config.EventsBucketSize = RandomBelow(120);
        Settings.Config.EventsCacheSize = RandomBelow(300);
        Settings.Config.BatchSize = RandomBelow(200);
        std::filesystem::remove_all(PathOf("BI"));
        Arrivals.clear();
        ReachedQueue.clear();
        ReachedCache.clear();
        Restart();

        constexpr int events = 24;
        for (int number = 0; number < events; ++number)
        {
            IsOnline ^= Happens(IsOnline ? 0.3 : 0.12);
            IsDiskBad = hasRefusals && Happens(IsDiskBad ? 0.6 : 0.06);
            if (IsDead)
                Restart();
            const std::string record =
                "{\"" + std::string(size_t(RandomBelow(12)), 'n') + "\":" + std::to_string(number) + "}";
            if (Happens(0.4))
                Chain->Organizer().SendEvents({record});
            else
                Chain->Organizer().SendEvent(record);
            PassSeconds(RandomBelow(4));
        }

        // From here on nothing fails any more. Records that a bad disk has hidden are found by the next run.
        DeathChance = RefusalChance = 0;
        IsDiskBad = false;
        IsOnline = true;
        if (hasDeaths || hasRefusals)
            Restart();
        PassSeconds(400);
        Chain.reset();

        for (const std::string& record : ReachedQueue)
            EXPECT_TRUE(Arrivals.contains(record)) << record << " of the queue";
        for (const std::string& record : ReachedCache)
            EXPECT_TRUE(hasRefusals || Arrivals.contains(record)) << record << " of the cache bucket";
        if (hasDeaths || hasRefusals)
            return;
        EXPECT_EQ(Arrivals.size(), size_t(events));
        for (const auto& [record, count] : Arrivals)
            EXPECT_EQ(count, 1) << record;
    }

    std::mt19937 Dice;
    double DeathChance = 0;
    double RefusalChance = 0;
    bool IsOnline = false;
    bool IsDiskBad = false;
    bool IsDead = false;
    int Life = 0;

    std::map<std::string, int> Arrivals;
    std::set<std::string> ReachedQueue;
    std::set<std::string> ReachedCache;

    Bi::BiSettings Settings{Application("https://bi")};
    Bi::FuncInternalLogger Silence;
    Bi::InternalDataContainer Data{Saved};
    Bi::EventsReceiveAndSendValidator Validator{Data};
    std::optional<Bi::SendingChain> Chain;
};
}

TEST_F(QueueFuzzTest, WhatReachedAFileArrives)
{
    Io.StepGate = [this](std::string_view step, const Bi::Path& path) { return MayStep(step, path); };
    const int runs = std::getenv("TESSARINE_LONG") ? 4000 : 200;
    for (int seed = 0; seed < runs && !HasFailure(); ++seed)
    {
        SCOPED_TRACE("seed " + std::to_string(seed));
        Play(seed);
    }
}
