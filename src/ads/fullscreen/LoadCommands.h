#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"

class AdEventReporter;
class AdWorld;
class ContextContainer;

// The wait before a load; its payload is the number of loads that have failed before.
class LoadDelayCommand : public ICommandVoid<int>
{
public:
    LoadDelayCommand(AdWorld& world, const LoadConfiguration& configuration);

    Task<> Execute(int loadAttempt, CancelToken token) override;
    double GetLoadFailedDelay(int attempt) const;

private:
    AdWorld& _world;
    std::vector<double> _delays;
};

// Repeats the request of a load, once after each configured wait, until it is cancelled by the answer.
class LoadRetryCommand : public ICommandVoid<>
{
public:
    LoadRetryCommand(
        AdWorld& world, RetryConfiguration configuration, ILoadCommand& startLoadCommand,
        std::shared_ptr<ContextContainer> contexts, AdEventReporter& eventReporter);

    Task<> Execute(CancelToken token) override;
    double GetDelay(int index) const { return EntryForAttempt(_configuration.RetryTimeouts.value(), index); }

private:
    AdWorld& _world;
    RetryConfiguration _configuration;
    ILoadCommand& _startLoadCommand;
    std::shared_ptr<ContextContainer> _contexts;
    AdEventReporter& _eventReporter;
};
