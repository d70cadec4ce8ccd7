#pragma once

#include "ads/kernel/ContextContainer.h"
#include "base/container/TypeId.h"
#include "base/tasks/Task.h"

#include <functional>
#include <map>
#include <optional>

class ServiceLocator;
class StateMachine;
struct AdFormatConfiguration;

// One step in the life of a provider. A new object is created each time the state is entered.
class BaseState : public Object
{
public:
    virtual Task<> Enter() { return Task<>::From(); }
    // Returns the type of the next state, or null to stay in this one.
    virtual Task<TypeId> Process() = 0;
    // May be called twice, if another change begins while the first call is still running.
    virtual Task<> Exit() { return Task<>::From(); }

    void Attach(StateMachine& machine, CancelToken token);

protected:
    StateMachine& Machine() const { return *_machine; }
    // Cancelled just before Exit is called. In ExecuteState it is the caller's token instead.
    const CancelToken& CancellationToken() const { return _token; }

private:
    StateMachine* _machine = nullptr;
    CancelToken _token;
};

// Marks the states in which a provider waits to be started again.
class IPauseState
{
public:
    virtual ~IPauseState() = default;
};

// Makes states by their type, for the configuration of an ad unit.
class StateRegistry
{
public:
    using Factory = std::function<std::unique_ptr<BaseState>(const AdFormatConfiguration&)>;

    template <class State>
    void Add(Factory factory)
    {
        _factories[TypeIdOf<State>()] = std::move(factory);
    }

    // Throws if the type has no factory.
    std::shared_ptr<BaseState> Create(TypeId type, const AdFormatConfiguration& configuration) const;

private:
    std::map<TypeId, Factory> _factories;
};

// Runs the states of one provider and owns their contexts. A newer change supersedes a running one. If a state fails,
// the machine silently changes to the failsafe state.
class StateMachine : public Object
{
public:
    using ContextFactory = std::function<StateContexts(const AdFormatConfiguration&)>;

    // The failsafe state may be null.
    StateMachine(StateRegistry registry, ContextFactory contextFactory, ServiceLocator& services, TypeId failsafe);
    ~StateMachine() override;

    ServiceLocator& Services() const { return _services; }
    void Initialize(std::shared_ptr<const AdFormatConfiguration> configuration);

    // Completes when a state stays, or when a newer change has taken over.
    template <class State>
    Task<> ChangeState()
    {
        return Change(TypeIdOf<State>());
    }

    // Runs a state beside the current one. Its errors reach the caller.
    template <class State>
    Task<> ExecuteState(const CancelToken& token)
    {
        return Execute(TypeIdOf<State>(), token);
    }

    template <class State>
    bool IsInState() const
    {
        return dynamic_cast<const State*>(_state.get()) != nullptr;
    }

    std::shared_ptr<BaseState> GetState() const { return _state; }

    // Null before the first CreateContext and after DestroyContext.
    std::shared_ptr<ContextContainer> Contexts() const { return _contexts; }

    template <class Context>
    std::shared_ptr<Context> GetContext() const
    {
        return _contexts ? _contexts->Get<Context>() : nullptr;
    }

    // Replaces all contexts and lets the fillers write into the new ones, in the order of their registration.
    void CreateContext();
    void DestroyContext();
    void Register(IContextFiller& filler) { _fillers.push_back(&filler); }

private:
    Task<> Change(TypeId type);
    Task<> Leave(std::shared_ptr<BaseState> state);
    Task<> Execute(TypeId type, CancelToken token);

    StateRegistry _registry;
    ContextFactory _contextFactory;
    ServiceLocator& _services;
    const TypeId _failsafe;
    std::vector<IContextFiller*> _fillers;
    std::shared_ptr<const AdFormatConfiguration> _configuration;
    std::shared_ptr<ContextContainer> _contexts;
    std::shared_ptr<BaseState> _state;
    std::optional<CancelSource> _lifetime;
    int _generation = 0;
};
