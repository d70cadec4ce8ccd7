#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/account/SyncController.h"
#include "game/advertising/AdRevenueService.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/advertising/RewardedAdAvailableEventService.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/BiAnalytics.h"
#include "game/analytics/BiAnalyticsHelper.h"
#include "game/analytics/BiWordTrackers.h"
#include "game/analytics/SegmentationService.h"
#include "game/config/gates/SoftLaunchController.h"
#include "game/consent/ConsentManager.h"
#include "game/consent/RateAppController.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/DailyMechanicsController.h"
#include "game/dive/DepthSecretsEnergyController.h"
#include "game/dive/DepthSecretsMechanicResolver.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/events/CustomEventPlayerSettings.h"
#include "game/events/EventMachineController.h"
#include "game/events/EventMechanicResolvers.h"
#include "game/events/EventMechanicsManager.h"
#include "game/events/EventSchedulePlayerSettings.h"
#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "game/events/ScheduleEventsButtonAnimator.h"
#include "game/events/ScheduleEventsButtonController.h"
#include "game/notifications/NotificationAppLaunchHandler.h"
#include "game/notifications/NotificationPermissionRequester.h"
#include "game/notifications/NotificationsManager.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/UserProfile.h"
#include "game/quests/QuestsEvents.h"
#include "game/quests/QuestsNotificationsQueue.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/CalendarRewardPlayerSettings.h"
#include "game/rewards/FinalScreenRewardProgressView.h"
#include "game/rewards/InventoryController.h"
#include "game/rewards/InventoryPlayerSettings.h"
#include "game/rewards/LevelCompletionRewardController.h"
#include "game/rewards/MoneyBoxController.h"
#include "game/rewards/ResourceBalanceRewardRebalancer.h"
#include "game/rewards/RewardRoadPlayerSettings.h"
#include "game/rewards/RouletteGameButtonView.h"
#include "game/store/EconomySettings.h"
#include "game/store/PromotionsDialogPlacementController.h"
#include "game/store/PurchasesController.h"
#include "game/store/SaleController.h"
#include "game/tournament/RatingViewSwitcherController.h"
#include "game/tournament/TournamentController.h"
#include "game/tournament/TournamentMechanicResolver.h"

void InstallNeighbours(Container& container)
{
    container.Bind<AppAnalytics>();
    container.Bind<BiAnalytics>();
    container.Bind<BiAnalyticsHelper>();
    container.Bind<BiWordsSelectedTracker>();
    container.Bind<BiWordInstantTracker>();
    container.Bind<AnalyticsPlayerSettings>();
    container.Bind<SegmentationService>();

    container.Bind<Advertise>();
    container.Bind<AdsController>();
    container.Bind<AdRevenueService>();
    container.Bind<RewardedAdAvailableEventService>();
    container.Bind<CompleteLevelInterstitial>();

    container.Bind<SyncController>();
    container.Bind<ConsentManager>();
    container.Bind<RateAppController>();
    container.Bind<NotificationsManager, INotificationsManager>();
    container.Bind<NotificationPermissionRequester, INotificationPermissionRequester>();
    container.Bind<NotificationAppLaunchHandler>();
    container.Bind<UserProfileProvider, IUserProfileProvider>();
    container.Bind<AvatarsService, IAvatarsService>();
    container.Bind<ProfilePlayerSettings>();

    container.Bind<InventoryController>();
    container.Bind<InventoryPlayerSettings>();
    container.Bind<ResourceBalanceRewardRebalancer, IResourceBalanceRewardRebalancer>();
    container.Bind<LevelCompletionRewardController>();
    container.Bind<MoneyBoxController>();
    container.Bind<CalendarRewardPlayerSettings>();
    container.Bind<RewardRoadPlayerSettings>();

    container.Bind<EconomySettings>();
    container.Bind<PurchasesController, IPurchaser>();
    container.Bind<SaleController>();
    container.Bind<PromotionsDialogPlacementController>();

    container.Bind<DailyLevelController>();
    container.Bind<DailyMechanicsController>();
    container.Bind<DailyMechanicsGameManager>();
    container.Bind<DailyMechanicPlayerSettings>();
    container.Bind<EventStateController>();
    container.Bind<DepthSecretsPlayerSettings>();
    container.Bind<DepthSecretsEnergyController, IDepthSecretsEnergyTimerController>();

    container.Bind<FakeContestEventController>();
    container.Bind<EventMachineController>();
    container.Bind<EventMachineModelSourcePrefs>();
    container.Bind<EventSchedulePlayerSettings>();
    container.Bind<CustomEventPlayerSettings>();
    container.Bind<EventMechanicsManager>();
    container.Bind<ScheduleEventsButtonController>();
    container.Bind<FakeContestMainScreenButtonView>();

    container.Bind<QuestsEvents>();
    container.Bind<QuestsNotificationsQueue>();
    container.Bind<QuestsPlayerSettings>();
    container.Bind<TournamentController>();

    // What the final screen shows beside the level itself.
    container.Bind<ScheduleEventsButtonAnimator>();
    container.Bind<RatingViewSwitcherController>();
    container.Bind<FinalScreenRewardProgressView>();
    container.Bind<RouletteGameButtonView>();

    // The gates, in the order in which they are opened.
    container.Bind<CustomEventMechanicResolver, ISoftLaunchMechanicResolver>();
    container.Bind<MarathonEventMechanicResolver, ISoftLaunchMechanicResolver>();
    container.Bind<DepthSecretsMechanicResolver, ISoftLaunchMechanicResolver>();
    container.Bind<LeaderboardMechanicResolver, ISoftLaunchMechanicResolver>();
    container.Bind<TournamentMechanicResolver, ISoftLaunchMechanicResolver>();
    container.Bind<SoftLaunchController, IRemoteConfigOnLoadedListener>();
}
