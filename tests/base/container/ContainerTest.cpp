#include "base/container/Container.h"

#include "base/tasks/Task.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace
{
struct IBadge
{
    virtual ~IBadge() = default;
    virtual int Count() = 0;
};

struct Coins : Object
{
    int Amount = 3;
};

struct CoinBadge : Object, IBadge
{
    explicit CoinBadge(Coins& coins) : _coins(coins) {}
    int Count() override { return _coins.Amount; }
    Coins& _coins;
};

struct EmptyBadge : Object, IBadge
{
    int Count() override { return 0; }
};

struct Menu : Object, ITickable
{
    Menu(std::vector<IBadge*> badges, Coins* coins) : Badges(std::move(badges)), MyCoins(coins) {}
    void Tick() override { ++Ticks; }
    std::vector<IBadge*> Badges;
    Coins* MyCoins;
    int Ticks = 0;
};

struct Dialogs;
struct Router : Object
{
    Service<Dialogs> MyDialogs;
};

struct Dialogs : Object
{
    explicit Dialogs(Router& router) : MyRouter(router) {}
    Router& MyRouter;
};

struct Level : Object
{
    Level(int id, Coins& coins) : Id(id), MyCoins(coins) {}
    int Id;
    Coins& MyCoins;
};

// Throws when it is created for the first time, because its services are not ready yet.
struct Impatient : Object
{
    void Construct()
    {
        if (MyCoins->Amount == 0)
            throw std::runtime_error("no coins yet");
    }
    Service<Coins> MyCoins;
};

struct Purse
{
    Service<Coins> Content;
};

// Creates another object of its own kind while it is being created.
struct Trader : Object
{
    Trader(int partners, Container& container)
    {
        if (partners > 0)
            Partner = container.New<Trader>(partners - 1);
    }
    Purse Purses[2];
    std::unique_ptr<Trader> Partner;
};

struct Merchant : Trader
{
    using Trader::Trader;
    Service<const IBadge> Badge;
    OptionalService<Menu> Shop;
    Purse Reserve;
};

struct Ledger : Object
{
    void* Lines[sizeof(Merchant) / sizeof(void*)] = {};
    Service<Coins> MyCoins;
};

struct Unlucky : Object
{
    Unlucky() { throw std::runtime_error("no luck"); }
    Service<Coins> MyCoins;
};

struct Hasty : Object
{
    Hasty() { ++MyCoins->Amount; }
    Service<Coins> MyCoins;
};

struct Sleeper : Object
{
    Task<> Sleep() { co_await Task<>(); }
};

Task<> GetCoinsAfter(Task<> sleep, Container* container)
{
    try
    {
        co_await sleep;
    }
    catch (const TaskCancelled&)
    {
        container->Get<Coins>();
    }
}

std::string ended;
struct Bank : Object, IDisposable
{
    void Dispose() override { ended += "bank "; }
};
struct Customer : Object, IDisposable
{
    explicit Customer(Bank&) {}
    void Dispose() override { ended += "customer "; }
};

struct Chicken;
struct Egg : Object
{
    explicit Egg(Chicken&) {}
};
struct Chicken : Object
{
    explicit Chicken(Egg&) {}
};
struct Lonely : Object
{
    explicit Lonely(Level&) {}
};
}

TEST(ContainerTest, FindsServicesListsAndGivenArguments)
{
    Container project("Project");
    project.Bind<Coins>();
    project.Bind<EmptyBadge, IBadge>();
    Container scene("Scene", &project);
    scene.Bind<Menu>();
    scene.BindChild<CoinBadge, IBadge>("Bar", [](Container& bar) { bar.Bind<CoinBadge, IBadge>(); });
    scene.Start();
    Menu& menu = scene.Get<Menu>();
    ASSERT_EQ(menu.Badges.size(), 2u);
    EXPECT_EQ(menu.Badges[0]->Count(), 3);
    EXPECT_EQ(menu.MyCoins, &project.Get<Coins>());
    EXPECT_EQ(&scene.Get<CoinBadge>(), menu.Badges[0]);
    scene.Tick();
    EXPECT_EQ(menu.Ticks, 1);
    const auto level = scene.New<Level>(7);
    EXPECT_EQ(level->Id, 7);
    EXPECT_EQ(&level->MyCoins, menu.MyCoins);
    EXPECT_EQ(scene.TryGet<Router>(), nullptr);
}

TEST(ContainerTest, ServicesThatNeedEachOtherMeetAsMembers)
{
    Container container("Main");
    container.Bind<Router>();
    container.Bind<Dialogs>();
    EXPECT_EQ(container.Get<Router>().MyDialogs.Get(), &container.Get<Dialogs>());
    EXPECT_EQ(&container.Get<Dialogs>().MyRouter, &container.Get<Router>());
}

TEST(ContainerTest, FillsTheServicesOfBasesAndParts)
{
    Container container("Main");
    container.Bind<Coins>();
    container.Bind<CoinBadge, IBadge>();
    Coins* coins = &container.Get<Coins>();
    const auto merchant = container.New<Merchant>(2);
    EXPECT_EQ(merchant->Badge.Get(), &container.Get<IBadge>());
    EXPECT_EQ(merchant->Reserve.Content.Get(), coins);
    EXPECT_EQ(merchant->Shop.Get(), nullptr);
    for (const Trader* trader = merchant.get(); trader; trader = trader->Partner.get())
        for (const Purse& purse : trader->Purses)
            EXPECT_EQ(purse.Content.Get(), coins);
}

TEST(ContainerTest, WhoEndsWithoutServicesLeavesNoTrace)
{
    Container container("Main");
    container.Bind<Coins>();
    EXPECT_THROW(container.New<Unlucky>(), std::runtime_error);
    // Uses the memory that held the service members of another object before.
    alignas(Ledger) std::byte place[sizeof(Ledger)];
    std::destroy_at(new (place) Merchant(0, container));
    auto* ledger = new (place) Ledger;
    Injection::InjectServices(container, *ledger);
    EXPECT_EQ(ledger->MyCoins.Get(), &container.Get<Coins>());
    EXPECT_TRUE(std::ranges::all_of(ledger->Lines, [](void* line) { return line == nullptr; }));
    std::destroy_at(ledger);
}

TEST(ContainerTest, NobodyGetsAServiceWhoseConstructFailed)
{
    Container container("Main");
    container.Bind<Coins>();
    container.Bind<Impatient>();
    container.Get<Coins>().Amount = 0;
    EXPECT_THROW(container.Get<Impatient>(), std::runtime_error);
    EXPECT_THROW(container.Get<Impatient>(), std::runtime_error);
    container.Get<Coins>().Amount = 1;
    EXPECT_EQ(container.Get<Impatient>().MyCoins.Get(), &container.Get<Coins>());
}

TEST(ContainerTest, NamesTheWayToAFault)
{
    Container container("Main");
    container.Bind<Chicken>();
    container.Bind<Egg>();
    container.Bind<Lonely>();
    container.Bind<Router>();
    container.Bind<Hasty>();
    const auto message = [&](auto get)
    {
        try
        {
            get();
            return std::string();
        }
        catch (const std::exception& error)
        {
            return std::string(error.what());
        }
    };
    EXPECT_EQ(message([&] { container.Get<Lonely>(); }), "no binding in container Main for Lonely -> Level");
    EXPECT_EQ(message([&] { container.Get<Router>(); }), "no binding in container Main for Router -> Dialogs");
    EXPECT_EQ(message([&] { container.Get<Hasty>(); }), "a service is not there yet, or not at all");
    EXPECT_NE(message([&] { container.Get<Egg>(); }).find("Egg -> Chicken -> Egg"), std::string::npos);
}

TEST(ContainerTest, TicksWhatComesLater)
{
    Container scene("Scene");
    scene.Start();
    scene.BindChild<Coins>("Panel", [](Container& panel) { panel.Bind<Menu>(); });
    Container& later = scene.BindChild<Menu>("Later", [](Container& panel) { panel.Bind<Menu>(); });
    scene.Tick();
    scene.Tick();
    EXPECT_EQ(later.Get<Menu>().Ticks, 2);
    // Exported, but never bound.
    EXPECT_THROW(scene.Get<Coins>(), MissingBinding);
}

TEST(ContainerTest, EndsTheYoungestFirst)
{
    ended.clear();
    {
        Container container("Main");
        container.Bind<Customer>().Eager();
        container.Bind<Bank>();
        container.Start();
    }
    EXPECT_EQ(ended, "customer bank ");
}

TEST(ContainerTest, StillAnswersWhileItEnds)
{
    Container container("Main");
    container.Bind<Coins>();
    container.Bind<Sleeper>();
    const Task<> waiting = GetCoinsAfter(container.Get<Sleeper>().Sleep(), &container);
    container.Dispose();
    EXPECT_EQ(waiting.Status(), TaskStatus::Done);
}
