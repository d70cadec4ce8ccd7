#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"
#include "ads/providers/AdLoadResult.h"

class AdEventReporter;
class AdWorld;
class IAdUnitInvalidationHandler;

// The states of an interstitial or a video before its show: entry, load, load finish and ready, or pause.

// Creates new contexts for the next ad. The count of failed loads starts over, unless the last ad was blocked: that
// counts as one more failure.
class EntryFullscreenState : public BaseState
{
public:
    Task<> Enter() override;
    Task<TypeId> Process() override;
};

// One load: the wait before it, the request and its repetitions, the result.
class LoadFullscreenState : public BaseState
{
public:
    // The factory may return null.
    LoadFullscreenState(
        AdWorld& world, std::unique_ptr<ILoadCommand> startLoadCommand, HandlerPtr<AdLoadResult> loadResultHandler,
        std::function<HandlerPtr<AdReviewResult>()> creativeIdHandlerFactory, LoadConfiguration configuration,
        AdEventReporter& eventReporter);

    Task<TypeId> Process() override;
    Task<> Exit() override;

private:
    Task<AdLoadResult> Load(std::shared_ptr<ContextContainer> contexts);

    AdWorld& _world;
    std::unique_ptr<ILoadCommand> _startLoadCommand;
    HandlerPtr<AdLoadResult> _loadResultHandler;
    std::function<HandlerPtr<AdReviewResult>()> _creativeIdHandlerFactory;
    LoadConfiguration _configuration;
    AdEventReporter& _eventReporter;
};

// Acts on the result: holds the ad, tries again, or gives up an ad unit that the service rejects.
class LoadFinishFullscreenState : public BaseState
{
public:
    // The handler may be null.
    explicit LoadFinishFullscreenState(IAdUnitInvalidationHandler* handler) : _invalidAdUnitHandler(handler) {}

    Task<TypeId> Process() override;

private:
    IAdUnitInvalidationHandler* _invalidAdUnitHandler;
};

// Holds the ad until it is shown, and updates its data when the service replaces it with a new one.
class ReadyFullscreenState : public BaseState
{
public:
    // The handler may be null.
    explicit ReadyFullscreenState(HandlerPtr<AdExpiredResult> handler) : _reloadedHandler(std::move(handler)) {}

    Task<> Enter() override;
    Task<TypeId> Process() override { return Task<TypeId>::From(nullptr); }
    Task<> Exit() override;

private:
    Task<> AwaitReloads();

    HandlerPtr<AdExpiredResult> _reloadedHandler;
};

// Does nothing until the load service starts the provider again.
class PauseFullscreenState : public BaseState, public IPauseState
{
public:
    Task<TypeId> Process() override { return Task<TypeId>::From(nullptr); }
};
