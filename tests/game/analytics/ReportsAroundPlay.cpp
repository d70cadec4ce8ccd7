#include "game/analytics/EveryReport.h"

#include "base/dates/DateTime.h"
#include "base/json/Json.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/trading/CustomEventTier.h"
#include "game/levels/EventMechanicType.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/placements/DialogPlacementType.h"
#include "game/screens/navigation/NavBarMenuElementType.h"
#include "game/screens/RouterElementType.h"
#include "game/tournament/LeagueChangeType.h"

void MakeReportsAroundPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices)
{
    const Json source = Json::Parse(R"({"document":{"version":"1.1.0"}})");

    analytics.TrackCustomEventStartScreenOpen();
    analytics.TrackCustomEventStartScreenClick("clickSource");
    analytics.TrackCustomEventElementCollect(CustomEventTier::Tier2);
    analytics.TrackCustomEventScreenOpen();
    analytics.TrackCustomEventFinalScreenOpen();
    analytics.TrackCustomEventTutorialOpen();
    analytics.TrackCustomEventGetReward(1);
    analytics.TrackCustomEventRecipeComplete();
    analytics.TrackEventRegataStartScreenOpen();
    analytics.TrackEventRegataScreenOpen();
    analytics.TrackEventRegataFinalScreenOpen();
    analytics.TrackEventRegataScreenTutorialOpen();
    analytics.TrackEventRegataGetFirstPlaceReward();
    analytics.TrackEventRegataGetAddReward(1);
    analytics.TrackEventRegataVictoryPlayerPlace(1);
    analytics.TrackEventRegataElementCollected(1);
    analytics.TrackDebugEventRegataBuoyCollected(1);
    analytics.TrackDebugEventRegataBotProccessing({{"key", "value"}});
    analytics.TrackDebugEventRegataFinalize({{"key", "value"}});
    analytics.TrackDebugEventRegataDialogUpdate({{"key", "value"}});
    analytics.TrackEventKnowledgeStartScreenClick("parameter");
    analytics.TrackEventKnowledgePointCollect(1);
    analytics.TrackEventKnowledgeStepComplete(1);
    analytics.TrackEventKnowledgeAllStepComplete();
    analytics.TrackEventKnowledgeNewRecord(1);
    analytics.TrackEventKnowledgeFinalScreenOpen();
    analytics.TrackEventSpoilerClick(EventMechanicType::Octopus, DialogPlacementType::FinalScreen);
    analytics.TrackUseEventMechanic(EventMechanicType::Octopus, level);

    analytics.TrackTeamsStartScreenClick(1);
    analytics.TrackTeamsTutorialOpen();
    analytics.TrackTeamsNoConnectDialogOpen();
    analytics.TrackTeamsNoDataDialogOpen();
    analytics.TrackTeamsNoDataDialogSaveClick();
    analytics.TrackTeamsScreenOpen();
    analytics.TrackTeamsDialogTabChange("tabType");
    analytics.TrackTeamsTutorialDialogOpen();
    analytics.TrackTeamsInfoDialogOpen();
    analytics.TrackTeamsEmblemCreateDialogOpen();
    analytics.TrackTeamsEditDialogOpen();
    analytics.TrackTeamsEditCurrentTeam();
    analytics.TrackTeamsLeftDialogOpen();
    analytics.TrackTeamsChangeDialogOpen();
    analytics.TrackTeamsChangeCurrentTeam();
    analytics.TrackTeamsUserExcludeDialogOpen();
    analytics.TrackTeamsExcludeUser();
    analytics.TrackTeamsLeftCurrentTeam();
    analytics.TrackTeamsLeaderChange();
    analytics.TrackTeamsChatSystemMessage("type");
    analytics.TrackTeamsSendMessage(true);
    analytics.TrackTeamsHelpRequest(true);
    analytics.TrackTeamsHelpRequestGetHint(true);
    analytics.TrackTeamsHelpWithARequest();

    withServices([&] { analytics.TrackTournamentUserIdProperty("userId"); });
    analytics.TrackCurrentLeagueProperty("03_07");
    analytics.TrackTournamentChangeRoomEvent("roomId", "03_07");
    analytics.TrackTournamentRoomUsersEvent(1);
    analytics.TrackTournamentWeekActivityEvent("03_07", DateTime(2026, 2, 28));
    analytics.TrackTournamentNotificationOpenEvent("value");
    analytics.TrackTournamentOfflineUseEvent("value");
    analytics.TrackTournamentLeagueChangeEvent(LeagueChangeType::Up, "03_07");
    analytics.TrackTournamentLeagueChangeDialogEvent("leagueFrom", "leagueTo");
    analytics.TrackTournamentCyclePointsEvent("03_07", 2, 3, 4);
    analytics.TrackLeaderboardStartScreenClickEvent(1);
    analytics.TrackLeaderboardNoConnectDialogOpenEvent();
    analytics.TrackLeaderboardNoDataDialogOpenEvent();
    analytics.TrackLeaderboardNoDataDialogSaveClickEvent();
    analytics.TrackLeaderboardTutorialDialogOpenEvent();
    analytics.TrackLeaderboardSegmentChangeEvent("region", "time");
    analytics.TrackRatingTutorialOpen();
    analytics.TrackLeaderboardScreenOpenEvent();

    analytics.TrackSaveProgressDialogOpenEvent();
    analytics.TrackSaveProgressDialogExitClickEvent();
    analytics.TrackSaveProgressDialogSaveClickEvent();
    analytics.TrackSaveProgressConfirmationDialogOpenEvent();
    analytics.TrackSaveProgressConfirmationDialogEnableClickEvent();
    analytics.TrackSaveProgressConfirmationDialogDisableClickEvent();
    analytics.TrackSaveProgressConfirmationDialogExitClickEvent();
    analytics.TrackSaveProgressEnabledEvent();
    analytics.TrackSaveProgressDisabledEvent();
    analytics.TrackPlayerProfileDisableSaveClickEvent();
    analytics.TrackSettingsRestoreProgressClickEvent();
    analytics.TrackSettingsSaveProgressClickEvent();
    analytics.TrackProgressRestoreEvent(true);
    analytics.TrackEventProgressRestored();
    analytics.DBG_TrackFailedToGetLevelsPassedCounterEvent();
    analytics.TrackPlayerProfileEnableSaveClickEvent();
    analytics.TrackGooglePlayAuthEvent(true);
    analytics.TrackPlayerProfileScreenOpen("placement");
    analytics.TrackAvatarsDialogOpen();
    analytics.TrackSelectAvatar(1);
    analytics.TrackBuyAvatar(1);
    analytics.TrackEventAccountDeleteDialogOpen();
    analytics.TrackEventAccountDeleteDialogTextInput();
    analytics.TrackEventAccountDeleteDialogClick(true);
    analytics.TrackEventAccountDeleteDialogClose("buttonType");
    analytics.TrackEventUserAccountDelete();

    analytics.TrackRetention();
    analytics.TrackSystemAnalytics();
    analytics.TrackKVHKeywords();
    withServices([&] { analytics.TrackABSegmentEvent("segment"); });
    analytics.TrackKeywordsParameter("keywords");
    analytics.TrackKeywords2Parameter("keywords");
    analytics.TrackKeywords3Parameter("keywords");
    analytics.TrackTestMode();
    analytics.TrackDefaultProperties();
    analytics.TrackSessionCount();
    analytics.TrackDeviceInfoEvent();
    analytics.TrackNewInstallEvent();
    analytics.TrackInstallDate("installDate");
    analytics.TrackNoGoogleServices(true);
    analytics.TrackMediaSource("value");
    analytics.TrackCampaign("value");
    analytics.TrackAgency("value");
    analytics.TrackMediaSourceReceivedEvent("mediaSource");
    analytics.TrackMediaSourceLevel11Event();
    analytics.TrackMediaSourceLevel11ConfigEvent();
    analytics.TrackMediaSourceLevel21Event();
    analytics.TrackInstallId("installId");
    analytics.TrackAppPause(true);
    analytics.TrackPlayerLocalTime();
    analytics.TrackOfflineTimeEvent(1);
    analytics.TrackMigrateVersionEvent(1, 2);
    analytics.TrackExceptionEvent("exceptionType", "exception");

    analytics.TrackRemoteConfigFetched("status", "reason");
    analytics.TrackSyncFirebaseEvent(true, {"a", "b"});
    analytics.TrackRemoteConfigsApplyEvent(source, 3);
    analytics.TrackPromotionConfigDefault("version", "text");
    analytics.TrackPromotionConfigReceiveVersion("version", "text");
    analytics.TrackPromotionConfigVersionChange("version", "text");
    analytics.TrackPromotionConfigApplied("version");
    analytics.TrackAdMediationConfigStateEvent(true, "version");
    analytics.TrackSLConfigArrivalDebugEvent();
    analytics.TrackPromotionConfigKeyUpdated();
    analytics.TrackEarlyTestProperty("keyword", "value");
    analytics.TrackEarlyExpAssigned("expId", "keyword", "variant");
    analytics.TrackEarlyExpSkipped("reason");
    analytics.TrackEarlyExpSkipped("reason", "expId");
    analytics.TrackEarlyExpTimeoutSkip();
    analytics.TrackEarlyExpConfigUnavailable();

    analytics.TrackTermOfUseOpenDialogEvent();
    analytics.TrackTermOfUseAcceptEvent();
    analytics.TrackClickUrlTermsOfUseEvent();
    analytics.TrackClickUrlPrivacyPolicyEvent();
    analytics.TrackSettingsCMPClickEvent();
    analytics.TrackPreATTDialogOpen();
    analytics.TrackPreATTDialogClose();
    analytics.TrackATTDialogInitializeEvent("status");
    analytics.TrackATTConsentUserProperty("status");
    analytics.TrackUserConsentTypeUserProperty("consentType");
    analytics.TrackNotificationOpenApp("reminder");
    analytics.TrackNotificationDialogShown("reminder");
    analytics.TrackNotificationRewardGet("reminder");
    analytics.TrackIOSNotificationGranted(true);
    analytics.TrackShownRateUsDialogShownEvent("dialogType", 2, 3);
    analytics.TrackNewRateUsDialogClickEvent("closeType", true, 3);
    analytics.TrackNewRateUsNativeStatusEvent(true, 2, "error");
    analytics.TrackOpenRating();
    analytics.TrackAchievementsRating();
    analytics.TrackDeepLinkRestoreSuccess("installId", "linkId");
    analytics.TrackDeepLinkRestoreFail("installId", "linkId", "reason");

    analytics.TrackTabBarClickEvent(NavBarMenuElementType::Dive);
    analytics.TrackTabBarSwipeEvent(NavBarMenuElementType::Dive);
    analytics.TrackFrameActivateLockedEvent(NavBarMenuElementType::Dive);
    analytics.TrackMainScreenBackClickEvent("source");
    analytics.TrackChangeScreen(RouterElementType::GameLevel);
    analytics.TrackDialogOpenEvent("name");
    analytics.TrackLockedButtonClick(UnLockElementType::MoneyBox);
    analytics.TrackAppExitDialogShowEvent("source");
    analytics.TrackAppExitDialogActionEvent("buttonName");
    analytics.TrackLanguageChange("previousLanguage", "targetLanguage");
    analytics.TrackSoundEnableChange(true);
    analytics.TrackMusicEnableChange(true);
}
