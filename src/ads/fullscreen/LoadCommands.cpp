#include "ads/fullscreen/LoadCommands.h"

#include "ads/events/AdEventReporter.h"
#include "ads/kernel/Timeouts.h"
#include "ads/providers/LoadStateContext.h"

LoadDelayCommand::LoadDelayCommand(AdWorld& world, const LoadConfiguration& configuration)
    : _world(world),
      _delays(configuration.LoadTimeouts.value_or(std::vector<double>()))
{
}

Task<> LoadDelayCommand::Execute(int loadAttempt, CancelToken token)
{
    co_await TimeoutCommandVoid(_world, GetLoadFailedDelay(loadAttempt)).Execute(token);
}

double LoadDelayCommand::GetLoadFailedDelay(int attempt) const
{
    return _delays.empty() ? 0 : EntryForAttempt(_delays, attempt);
}

LoadRetryCommand::LoadRetryCommand(
    AdWorld& world, RetryConfiguration configuration, ILoadCommand& startLoadCommand,
    std::shared_ptr<ContextContainer> contexts, AdEventReporter& eventReporter)
    : _world(world),
      _configuration(std::move(configuration)),
      _startLoadCommand(startLoadCommand),
      _contexts(std::move(contexts)),
      _eventReporter(eventReporter)
{
}

Task<> LoadRetryCommand::Execute(CancelToken token)
{
    if (!_configuration.IsEnabled)
        co_return;
    const auto load = _contexts->Get<LoadStateContext>();
    for (int i = 0; i < int(_configuration.RetryTimeouts.value().size()); ++i)
    {
        co_await TimeoutCommandVoid(_world, GetDelay(i)).Execute(token);
        if (token.IsCancelled())
            co_return;
        _eventReporter.ReportRequested(*_contexts);
        co_await _startLoadCommand.Execute({}, token);
        ++load->RequestAttempt;
    }
}
