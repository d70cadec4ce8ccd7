#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"
#include "ads/providers/AdShowResult.h"

class AdEventReporter;
class PlaceholderService;
class ShowDataServiceInternal;

// One show: the service's own result races the placeholder, while revenue and a click are noted.
class ShowFullscreenState : public BaseState
{
public:
    // The handlers of revenue and click may be null.
    ShowFullscreenState(
        std::unique_ptr<IShowCommand> showCommand, HandlerPtr<AdShowResult> showHandler,
        HandlerPtr<AdResult> revenueHandler, HandlerPtr<AdResult> clickHandler, PlaceholderService& placeholderService,
        ShowDataServiceInternal& showData, std::optional<PlaceholderConfiguration> placeholderConfiguration,
        AdEventReporter& eventReporter);

    Task<TypeId> Process() override;
    // If the state is left before there is a result, the caller gets "cancelled".
    Task<> Exit() override;

private:
    Task<> AwaitRevenue(std::shared_ptr<ContextContainer> contexts);
    Task<> AwaitClick(std::shared_ptr<ContextContainer> contexts);

    std::unique_ptr<IShowCommand> _showStartCommand;
    HandlerPtr<AdShowResult> _showFinishHandler;
    HandlerPtr<AdResult> _revenueHandler;
    HandlerPtr<AdResult> _clickHandler;
    PlaceholderService& _placeholderService;
    ShowDataServiceInternal& _showDataService;
    std::optional<PlaceholderConfiguration> _placeholderConfiguration;
    AdEventReporter& _eventReporter;
};

// Hands the result to the caller, reports it and goes on to the next ad.
class ShowFinishFullscreenState : public BaseState
{
public:
    explicit ShowFinishFullscreenState(AdEventReporter& eventReporter) : _eventReporter(eventReporter) {}

    Task<> Enter() override;
    Task<TypeId> Process() override;

private:
    AdEventReporter& _eventReporter;
};
