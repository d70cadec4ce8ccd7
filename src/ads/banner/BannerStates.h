#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"
#include "ads/providers/AdLoadResult.h"

class AdEventReporter;
class LoadStateContext;
class ShowDataServiceInternal;
struct BannerRefreshers;

// The states of a banner, except ShowBannerState, which has a file of its own.

// No banner exists. Entering this state creates new contexts.
class EntryBannerState : public BaseState
{
public:
    Task<> Enter() override;
    Task<TypeId> Process() override { return Task<TypeId>::From(nullptr); }
};

// Sets everything that the first request has to carry, then creates the banner, which sends that request.
class CreateBannerState : public BaseState
{
public:
    // All but the first may be empty; their step is then skipped.
    struct Commands
    {
        std::unique_ptr<IBannerCreateCommand> Create;
        std::unique_ptr<IBannerSetCustomDataCommand> SetCustomData;
        std::unique_ptr<ISetExtraDataCommand> SetExtraData;
        std::unique_ptr<ISetLocalExtraDataCommand> SetLocalExtraData;
        std::function<HandlerPtr<AdLoadResult>()> LoadResultHandlerFactory;
    };

    CreateBannerState(
        Commands commands, std::optional<ExtraParamsConfiguration> extraParams, BannerRefreshers& refreshers,
        ShowDataServiceInternal* showData);

    Task<TypeId> Process() override;

private:
    Task<> ApplyExtraParams(ExtraParamsMap params, ISetExtraDataCommand* command);
    Task<> ApplyTrackingId();

    Commands _commands;
    ExtraParamsConfiguration _extraParams;
    BannerRefreshers& _refreshers;
    ShowDataServiceInternal* _showDataService;
};

// One load requested by the library. It runs beside ShowBannerState, and takes over a request that is still open
// instead of sending another.
class LoadBannerState : public BaseState
{
public:
    // Without the command or the handler every load fails. The factory may return null.
    LoadBannerState(
        std::unique_ptr<IBannerLoadCommand> loadCommand, HandlerPtr<AdLoadResult> loadResultHandler,
        std::function<HandlerPtr<AdReviewResult>()> creativeIdHandlerFactory, AdEventReporter& eventReporter);

    Task<TypeId> Process() override;
    Task<> Exit() override;

private:
    void ReportRequested(const ContextContainer& contexts, LoadStateContext& load);
    Task<> SendRequest(std::shared_ptr<LoadStateContext> load);

    std::unique_ptr<IBannerLoadCommand> _loadCommand;
    // Null once a request owns it.
    HandlerPtr<AdLoadResult> _loadResultHandler;
    std::function<HandlerPtr<AdReviewResult>()> _creativeIdHandlerFactory;
    AdEventReporter& _eventReporter;
};

// Only takes the banner off the screen: the banner and its contexts are kept.
class HideBannerState : public BaseState
{
public:
    explicit HideBannerState(std::unique_ptr<IBannerHideCommand> command) : _hideCommand(std::move(command)) {}
    Task<TypeId> Process() override;

private:
    std::unique_ptr<IBannerHideCommand> _hideCommand;
};

// Destroys the banner and returns to EntryBannerState.
class DestroyBannerState : public BaseState
{
public:
    explicit DestroyBannerState(std::unique_ptr<IBannerDestroyCommand> command) : _destroyCommand(std::move(command)) {}
    Task<TypeId> Process() override;

private:
    std::unique_ptr<IBannerDestroyCommand> _destroyCommand;
};
