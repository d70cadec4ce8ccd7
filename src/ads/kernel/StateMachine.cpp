#include "ads/kernel/StateMachine.h"

void BaseState::Attach(StateMachine& machine, CancelToken token)
{
    _machine = &machine;
    _token = std::move(token);
}

std::shared_ptr<BaseState> StateRegistry::Create(TypeId type, const AdFormatConfiguration& configuration) const
{
    const auto factory = _factories.find(type);
    if (factory == _factories.end())
        throw MissingKey("State type " + std::string(type->Name) + " is not registered.");
    // The state's tasks must end first. Otherwise they would continue when the handlers that they await are destroyed.
    const auto free = [](BaseState* state)
    {
        state->Retire();
        delete state;
    };
    return {factory->second(configuration).release(), free};
}

StateMachine::StateMachine(
    StateRegistry registry, ContextFactory contextFactory, ServiceLocator& services, TypeId failsafe)
    : _registry(std::move(registry)),
      _contextFactory(std::move(contextFactory)),
      _services(services),
      _failsafe(failsafe)
{
}

StateMachine::~StateMachine()
{
    Retire();
}

void StateMachine::Initialize(std::shared_ptr<const AdFormatConfiguration> configuration)
{
    _configuration = std::move(configuration);
}

void StateMachine::CreateContext()
{
    DestroyContext();
    _contexts = std::make_shared<ContextContainer>(_contextFactory(*_configuration));
    for (IContextFiller* filler : _fillers)
        filler->FillContext(*_contexts);
}

void StateMachine::DestroyContext()
{
    if (const auto contexts = std::exchange(_contexts, nullptr))
        contexts->Dispose();
}

// Keeps each state alive while it runs, so that a state may cause its own replacement.
Task<> StateMachine::Change(TypeId type)
{
    const int generation = ++_generation;
    while (type && generation == _generation)
    {
        if (_state)
            co_await Leave(_state);
        if (generation != _generation)
            co_return;

        const std::shared_ptr<BaseState> state = _registry.Create(type, *_configuration);
        state->Attach(*this, _lifetime.emplace().Token());
        _state = state;
        try
        {
            co_await state->Enter();
            if (generation == _generation)
                type = co_await state->Process();
            continue;
        }
        catch (...)
        {
            // A state that a newer change has superseded usually ends like this; any other has failed.
        }
        if (generation != _generation)
            co_return;

        co_await Leave(state);
        if (_state == state)
            _state = nullptr;
        type = type == _failsafe ? nullptr : _failsafe;
    }
}

Task<> StateMachine::Leave(std::shared_ptr<BaseState> state)
{
    if (auto lifetime = std::exchange(_lifetime, std::nullopt))
        lifetime->Cancel();
    try
    {
        co_await state->Exit();
    }
    catch (...)
    {
        // The state is left even if its Exit fails.
    }
}

Task<> StateMachine::Execute(TypeId type, CancelToken token)
{
    token.ThrowIfCancelled();
    const std::shared_ptr<BaseState> state = _registry.Create(type, *_configuration);
    state->Attach(*this, token);
    std::exception_ptr error;
    try
    {
        co_await state->Enter();
        co_await state->Process();
    }
    catch (...)
    {
        error = std::current_exception();
    }
    co_await state->Exit();
    if (error)
        std::rethrow_exception(error);
}
