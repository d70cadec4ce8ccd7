#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"
#include "ads/providers/AdLoadResult.h"

class AdEventReporter;
class AdWorld;
class IAdUnitInvalidationHandler;

// The way of an interstitial or a video up to its show: entry, load, load finish, ready; or the pause.

// Begins a new ad with fresh contexts. Of a blocked one the number of failures stays.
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
    // The factory may give null.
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

// Judges the result: hold the ad, try again, or give up a unit that the service rejects.
class LoadFinishFullscreenState : public BaseState
{
public:
    // The handler may be null.
    explicit LoadFinishFullscreenState(IAdUnitInvalidationHandler* handler) : _invalidAdUnitHandler(handler) {}

    Task<TypeId> Process() override;

private:
    IAdUnitInvalidationHandler* _invalidAdUnitHandler;
};

// Holds the ad, and hears when the service replaces it by a fresh one.
class ReadyFullscreenState : public BaseState
{
public:
    // The handler may be null.
    explicit ReadyFullscreenState(HandlerPtr<AdExpiredResult> handler) : _reloadedHandler(std::move(handler)) {}

    Task<> Enter() override;
    Task<TypeId> Process() override { return Task<TypeId>::From(nullptr); }
    Task<> Exit() override;

private:
    Task<> FollowReloads();

    HandlerPtr<AdExpiredResult> _reloadedHandler;
};

// Rests until the load service starts it again.
class PauseFullscreenState : public BaseState, public IPauseState
{
public:
    Task<TypeId> Process() override { return Task<TypeId>::From(nullptr); }
};
