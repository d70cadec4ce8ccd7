#include "ads/AdsRig.h"
#include "ads/kernel/StateMachine.h"
#include "ads/kernel/Timeouts.h"

namespace
{
class NumberHandler : public EventHandler<int>
{
public:
    using EventHandler::OnEvent;
    void Dispose() override {}
};

// What the states below are to do, and a journal of what they have done.
struct StateScript
{
    std::string Steps;
    std::map<char, std::function<Task<TypeId>(const CancelToken&)>> Process;
    Task<> Exit = Task<>::From();
};

template <char Name>
class ScriptedState : public BaseState
{
public:
    explicit ScriptedState(StateScript& script) : _script(script) {}

    Task<TypeId> Process() override
    {
        _script.Steps += Name;
        return _script.Process.contains(Name) ? _script.Process[Name](CancellationToken())
                                              : Task<TypeId>::From(nullptr);
    }

    Task<> Exit() override
    {
        _script.Steps += CancellationToken().IsCancelled() ? "-" : "!";
        return _script.Exit;
    }

private:
    StateScript& _script;
};

class AdStateMachineTest : public testing::Test
{
protected:
    using A = ScriptedState<'A'>;
    using B = ScriptedState<'B'>;
    using Failsafe = ScriptedState<'F'>;

    AdStateMachineTest() { Machine.Initialize(std::make_shared<AdFormatConfiguration>()); }

    StateRegistry States()
    {
        StateRegistry states;
        states.Add<A>([&](const auto&) { return std::make_unique<A>(Script); });
        states.Add<B>([&](const auto&) { return std::make_unique<B>(Script); });
        states.Add<Failsafe>([&](const auto&) { return std::make_unique<Failsafe>(Script); });
        return states;
    }

    StateScript Script;
    ServiceLocator Services;
    StateMachine Machine{States(), nullptr, Services, TypeIdOf<Failsafe>()};
};

using AdKernelTest = AdsFixture;
}

TEST_F(AdStateMachineTest, TheNewestChangeWinsEvenInsideAStateOrDuringAnExit)
{
    Script.Process['A'] = [&](const CancelToken&)
    {
        Machine.ChangeState<B>();
        return Task<TypeId>::From(TypeIdOf<Failsafe>());
    };
    EXPECT_TRUE(Machine.ChangeState<A>().IsEnded());
    EXPECT_EQ(Script.Steps, "A-B");

    const CompletionSource<> exit;
    Script.Exit = exit.GetTask();
    Machine.ChangeState<A>();
    Machine.ChangeState<Failsafe>();
    exit.SetResult();
    EXPECT_EQ(Script.Steps, "A-B--F");
    EXPECT_TRUE(Machine.IsInState<Failsafe>());
}

TEST_F(AdStateMachineTest, AFailedStateLeadsToTheFailsafeStateButACancelledOneDoesNot)
{
    const auto fail = [](const CancelToken&) -> Task<TypeId> { throw std::runtime_error("no"); };
    Script.Process['A'] = [](const CancelToken& token) { return Task<TypeId>().With(token); };
    Script.Process['B'] = fail;
    const Task<> superseded = Machine.ChangeState<A>();
    Machine.ChangeState<B>();
    EXPECT_EQ(superseded.Status(), TaskStatus::Done);
    EXPECT_EQ(Script.Steps, "A-B-F");

    // When a state is executed without becoming the current one, its error goes to the caller.
    EXPECT_THROW(Machine.ExecuteState<B>({}).Result(), std::runtime_error);
    EXPECT_EQ(Script.Steps, "A-B-FB!");
    EXPECT_TRUE(Machine.IsInState<Failsafe>());

    Script.Process['F'] = fail;
    Machine.ChangeState<B>();
    EXPECT_EQ(Machine.GetState(), nullptr);
    EXPECT_THROW(Machine.ChangeState<ScriptedState<'X'>>().Result(), MissingKey);
}

TEST_F(AdKernelTest, AHandlerAllowsOneWaitAtATimeAndARaceCancelsItsLosers)
{
    auto first = std::make_unique<NumberHandler>();
    auto second = std::make_unique<NumberHandler>();
    NumberHandler& a = *first;
    NumberHandler& b = *second;
    AnyTaskCompleteHandler<int> race(std::move(first), std::move(second));

    b.OnEvent(1);
    const Task<int> won = race.AwaitResult({});
    EXPECT_THROW(a.AwaitResult({}).Result(), InvalidState);
    b.OnEvent(2);
    b.OnEvent(3);
    EXPECT_EQ(won.Result(), 2);

    CancelSource caller;
    const Task<int> cancelled = race.AwaitResult(caller.Token());
    caller.Cancel();
    const Task<int> disposed = race.AwaitResult({});
    EXPECT_FALSE(disposed.IsEnded());
    race.Dispose();
    EXPECT_EQ(cancelled.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(disposed.Status(), TaskStatus::Cancelled);
}

TEST_F(AdKernelTest, PlayTimeStopsInAPauseAndACancellationIsNoticedInTheNextFrame)
{
    CancelSource source;
    TimeoutCommandVoid real(World, 5);
    PlayTimeTimeoutCommandVoid play(World, 5);
    const Task<> realWait = real.Execute({});
    const Task<> playWait = play.Execute({});
    const Task<> cancelled = play.Execute(source.Token());
    Run(2);
    Pause(30);
    source.Cancel();
    EXPECT_FALSE(cancelled.IsEnded());
    EXPECT_TRUE(real.Execute(source.Token()).IsEnded());
    Step();
    EXPECT_TRUE(realWait.IsEnded());
    EXPECT_EQ(cancelled.Status(), TaskStatus::Cancelled);
    Run(2.8);
    EXPECT_FALSE(playWait.IsEnded());
    Run(0.2);
    EXPECT_TRUE(playWait.IsEnded());

    EXPECT_EQ(TimeoutCommandVoid(World, 0).Execute(source.Token()).Status(), TaskStatus::Done);
    EXPECT_EQ(PlayTimeTimeoutCommand<int>(World, 0, [] { return 7; }).Execute(source.Token()).Result(), 7);
    EXPECT_FALSE(PlayTimeTimeoutCommandVoid(World, 0).Execute({}).IsEnded());
}

TEST_F(AdKernelTest, TheLocatorFindsByInterfaceAndReplacesAllOfAKind)
{
    ServiceLocator locator;
    FakePlaceholder other;
    locator.Add(Placeholder);
    locator.Add(other);
    EXPECT_EQ(locator.TryGet<IPlaceholderView>(), &Placeholder);
    locator.Replace<IPlaceholderView>(other);
    EXPECT_EQ(&locator.GetRequired<FakePlaceholder>(), &other);
    other.Retire();
    EXPECT_THROW(locator.GetRequired<IPlaceholderView>(), InvalidState);
}
