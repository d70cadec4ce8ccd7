#pragma once

#include "ads/contract/MediationContract.h"
#include "ads/kernel/StateMachine.h"

class AdEventReporter;
class ShowDataServiceInternal;
struct BannerRefreshers;

// The banner is on the screen and is kept fresh. Each revenue event means a new creative with its own tracking id: it
// is reported as started, and as finished when the next one arrives or the banner is hidden.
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
    // Waits until the refresh loop has ended.
    Task<> Exit() override;
    // Changes the banner that is on the screen, without interrupting its refresh and reports.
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
    // Ends the wait for revenue and clicks. It is cancelled later than the state's own token, since the last creative
    // stays visible until then.
    CancelSource _hideRequested;
};
