#include "base/tasks/CancelToken.h"

#include "base/log/ExceptionLog.h"

#include <utility>

struct CancelState
{
    bool IsCancelled = false;
    std::list<std::shared_ptr<std::function<void()>>> Functions;
    // Listens to the linked token for as long as this state exists.
    CancelToken::Registration Link;

    void Cancel();
};

void CancelState::Cancel()
{
    if (std::exchange(IsCancelled, true))
        return;
    // One at a time, because a function may remove others.
    while (!Functions.empty())
    {
        const auto function = Functions.front();
        Functions.pop_front();
        Guarded("cancellation", *function);
    }
}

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
    _token._state->Link = linked.Register(
        [linking = std::weak_ptr<CancelState>(_token._state)]
        {
            if (const auto state = linking.lock())
                state->Cancel();
        });
}

void CancelSource::Cancel()
{
    // Keeps the state alive, because the functions may destroy this source.
    const auto state = _token._state;
    state->Cancel();
}
