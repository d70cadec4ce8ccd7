#include "base/tasks/CancelToken.h"

#include "base/log/ExceptionLog.h"

struct CancelState
{
    bool IsCancelled = false;
    std::list<std::shared_ptr<std::function<void()>>> Functions;
};

CancelToken::Registration& CancelToken::Registration::operator=(Registration&& other) noexcept
{
    Remove();
    _state = std::move(other._state);
    _function = std::move(other._function);
    return *this;
}

void CancelToken::Registration::Remove()
{
    if (const auto state = _state.lock())
        state->Functions.remove(_function);
    _state.reset();
    _function.reset();
}

bool CancelToken::IsCancelled() const
{
    return _state && _state->IsCancelled;
}

void CancelToken::ThrowIfCancelled() const
{
    if (IsCancelled())
        throw TaskCancelled();
}

CancelToken::Registration CancelToken::Register(std::function<void()> function) const
{
    Registration registration;
    if (IsCancelled())
    {
        function();
    }
    else if (_state)
    {
        registration._state = _state;
        registration._function = std::make_shared<std::function<void()>>(std::move(function));
        _state->Functions.push_back(registration._function);
    }
    return registration;
}

CancelSource::CancelSource()
{
    _token._state = std::make_shared<CancelState>();
}

CancelSource::CancelSource(const CancelToken& linked) : CancelSource()
{
    const std::weak_ptr<CancelState> state = _token._state;
    _link = std::make_shared<CancelToken::Registration>(linked.Register(
        [state]
        {
            CancelSource source;
            source._token._state = state.lock();
            source.Cancel();
        }));
}

void CancelSource::Cancel()
{
    const auto state = _token._state;
    if (!state || state->IsCancelled)
        return;
    state->IsCancelled = true;
    // One by one: a function may take others out.
    while (!state->Functions.empty())
    {
        const auto function = state->Functions.front();
        state->Functions.pop_front();
        Guarded("cancellation", *function);
    }
}
