#pragma once

#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"

class AdEventReporter;
class ShowDataServiceInternal;
struct BannerRefreshers;

// The banner is on the screen and is kept fresh. Each revenue event is a new picture: it is reported as started, under
// a tracking id of its own, and as finished when the next one comes or the banner leaves.
class ShowBannerState : public BaseState
{
public:
    // All but the first may be null.
    struct Commands
    {
        std::unique_ptr<IBannerShowCommand> Show;
        std::unique_ptr<IBannerSetCustomDataCommand> SetCustomData;
        HandlerPtr<AdResult> RevenueHandler;
        HandlerPtr<AdResult> ClickHandler;
    };

    ShowBannerState(
        Commands commands, BannerRefreshers& refreshers, ShowDataServiceInternal& showData,
        AdEventReporter& eventReporter);

    Task<TypeId> Process() override;
    // Waits for the refresh loop.
    Task<> Exit() override;
    // Changes the standing banner; refresh and reports go on.
    Task<> UpdateShowParams(std::string placement, std::optional<BannerExtraShowParams> extraShowParams);

private:
    Task<> Show(std::string placement, std::optional<BannerExtraShowParams> extraShowParams);
    BannerShowPayload CreateShowPayload(std::string placement, std::optional<BannerExtraShowParams> extraShowParams);
    Task<> RunBannerAnalytics();
    Task<> AwaitClicks();
    void BeginCreative(const std::optional<AdInfoDTO>& adInfo);
    void FinishCreative();
    Task<> RotateTrackingId();
    void ApplyTrackingId();

    Commands _commands;
    BannerRefreshers& _refreshers;
    ShowDataServiceInternal& _showDataService;
    AdEventReporter& _eventReporter;
    std::shared_ptr<ContextContainer> _contexts;
    Task<> _analyticsTask = Task<>::From();
    // Ends the listening; later than the state's own token, since the last picture is seen until then.
    CancelSource _hideRequested;
};
