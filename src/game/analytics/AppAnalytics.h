#pragma once

#include "base/container/Service.h"
#include "base/container/TypeId.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

enum class ActivitiesDialogActivityType : int;
enum class AdFormat : int;
enum class AquariumId : int;
enum class AquariumInfoDialogType : int;
enum class ContainerItemType : int;
enum class CurrencyMonetizationType : int;
enum class CustomEventTier : int;
enum class DailyLevelOpenState : int;
enum class DailyMechanicType : int;
enum class DepthSecretsFinalScreenButtonState : int;
enum class DepthSecretsStartButtonViewState : int;
enum class DialogPlacementType : int;
enum class EventMechanicType : int;
enum class GameType : int;
enum class GiftType : int;
enum class HintPaymentType : int;
enum class HintType : int;
enum class ItemType : int;
enum class LeagueChangeType : int;
enum class LevelStateType : int;
enum class LevelType : int;
enum class NavBarMenuElementType : int;
enum class RewardEventType : int;
enum class RewardedPlacements : int;
enum class RoadRewardType : int;
enum class RouterElementType : int;
enum class RuvuvovodOpenPlace : int;
enum class SelectWordResult : int;
enum class SkillSegmentType : int;
enum class SpinType : int;
enum class StatusConsentAccept : int;
enum class StoreFailureReason : int;
enum class TypeConsentStatus : int;
enum class UnLockElementType : int;
enum class WordsMeaningDialogState : int;

class AnalyticsMap;
class AnalyticsRoute;
class AppMetricaAnalyticsProvider;
class AppsFlyerAnalyticsProvider;
class BiAnalyticsHelper;
class BiAnalyticsProvider;
class Container;
class DateTime;
class FirebaseAnalyticsProvider;
class Json;
class LevelInfo;
class PlayerSettings;
struct AnalyticsCall;
struct GameInputData;
struct MainLevelFactViewInfo;
struct PurchaseReport;
struct QuestData;
struct ResourceBalanceAnalyticRewardAppliedData;
struct ResourceBalanceAnalyticUpdateData;
struct ResourceBalanceDisableData;
struct SegmentationRange;

// The single entry point for everything that the game reports, and the list of all reports. Their bodies are in
// "vocabulary", one file for each group. Calls are allowed at any time and never throw or wait: a report that fails is
// logged and dropped. Reports made before Initialize are held until then.
class AppAnalytics : public Object
{
public:
    AppAnalytics();
    ~AppAnalytics() override;

    // Starts the providers and passes the held reports on to them. Further calls do nothing.
    void Initialize();

    // Raised for every report when it is made, before any provider's filter.
    Event<AnalyticsCall> OnReport;

    // The basic operations that all named reports below are built from.
    void TrackEvent(const std::string& name);
    void TrackEvent(const std::string& name, const std::string& key, const std::string& value);
    void TrackEvent(const std::string& name, const std::string& key, int value);
    void TrackEvent(const std::string& name, AnalyticsMap parameters);
    void TrackProperty(const std::string& name, const std::string& value);
    void TrackProperty(const std::string& name, const char* value);
    void TrackProperty(const std::string& name, int value);
    void TrackProperty(const std::string& name, bool value);
    void TrackPropertyCounter(const std::string& name, int delta = 1);
    void TrackSystemProperty(const std::string& name, const std::string& value);

    // These reach only providers of the given classes.
    void TrackEventTargeted(const std::string& name, std::vector<TypeId> types);
    void TrackEventTargeted(
        const std::string& name, const std::string& key, const std::string& value, std::vector<TypeId> types);
    void TrackEventTargeted(const std::string& name, const std::string& key, int value, std::vector<TypeId> types);
    void TrackEventTargeted(const std::string& name, AnalyticsMap parameters, std::vector<TypeId> types);

    // These go directly to one provider. Before Initialize they are lost, and they are never written to the log.
    void TrackAppMetricaEvent(const std::string& name, AnalyticsMap parameters);
    void TrackAppsFlyerEvent(const std::string& name, AnalyticsMap parameters);
    void TrackFirebaseEvent(const std::string& name, AnalyticsMap parameters);

    // Null before Initialize, and for a provider whose start has failed.
    AppMetricaAnalyticsProvider* GetAppMetrica() const;
    AppsFlyerAnalyticsProvider* GetAppsFlyer() const;
    FirebaseAnalyticsProvider* GetFirebase() const;
    BiAnalyticsProvider* GetBiAnalytics() const;

    // Which advertisement brought the player, or "empty".
    std::string GetMediaSource();
    // Needed because the app metrics start a new profile when they learn the player's id.
    void ResendEarlyTestPropertiesToAppMetrica();

    // Levels and words.
    void TrackProgressionStart(int packId, int levelId);
    void TrackProgressionComplete(
        int packId, int levelId, int fullLevelId, int unlockedLevelId, int playingLevelTime, int totalPlayingTime);
    void TrackLevelCompletedEvent(int level);
    void TrackPackComplete(int packId, int totalPlayingTime);
    void TrackRatingProperty(int value);
    // Does nothing at present.
    void TrackComboCompleteEvent(int comboAmount);
    void TrackSelectWord(
        int levelId, int secondsAfterLastFinding, SelectWordResult type, const std::string& words, GameType gameType,
        bool foundAfterAnyHint, int openLetters);
    void TrackFinalScreenEvent();
    void TrackGameInput(const GameInputData& data);
    void TrackLevelInfoLevelState(const std::string& locale, const LevelInfo& level, LevelStateType state);
    void TrackLevelInfoUseHint(LevelType levelType, const std::string& locale, int levelId, HintType hintType);
    void TrackLevelInfoUseRewardedHint(LevelType levelType, const std::string& locale, int levelId);
    void TrackLevelInfoOpenDictionary(LevelType levelType, const std::string& locale, int levelId);
    void TrackLevelInfoUseSlotMachine(LevelType levelType, const std::string& locale, int levelId);

    // Quests.
    void TrackQuestScreenOpenEvent();
    void TrackQuestTutorialShowEvent(bool isGameScreen);
    void TrackQuestCompleteEvent(const QuestData& quest, int step);
    void TrackQuestCompleteEvent(const QuestData& quest, bool isComplete);
    void TrackQuestDailyCompleteProperty();
    void TrackQuestWeeklyCompleteProperty();
    void TrackDailyQuestUnlockEvent();
    void TrackWeeklyQuestCompleted(int step);
    void TrackWeeklyAllQuestCompleted();

    // The speed of the player. Each range is given with the average seconds per level.
    void TrackSkillSegmentAssignedEvent(
        const std::vector<std::pair<SegmentationRange, float>>& ranges, float skillScore, SkillSegmentType segmentType,
        int level, const std::string& locale);
    void TrackSkillSegmentSkipEven();
    void TrackSkillSegmentProperty(SkillSegmentType segmentType);
    void TrackLevelBalanceSystemDisabledEvent(const std::string& locale, int level);

    // Hints, extra words, the dictionary and facts.
    void TrackClickHintWithoutMoney(HintType hintType, int levelId);
    void TrackClickHint(int hintCost, HintType hintType, int levelId);
    // A cumulative hint is one from the player's stock.
    void TrackClickHint(GameType gameType, HintType hintType, bool isCumulative);
    void TrackTotalHintUsePropertyCounter(HintType hintType);
    void TrackHintShuffleUse(int levelId);
    void TrackHintAccumulation(const std::string& place);
    void TrackHintCursorMechanicTimeAppear();
    void TrackHintCursorMechanicInputAppear();
    void TrackEventRewardedHintTutorialShown();
    void TrackEventRewardedHintTutorialOpen();
    void TrackEventRewardedHintTutorialExit();
    void TrackEventRewardedHintTutorialGetHint();
    void TrackEventHintClickRVCell(int fullLevelId, const std::string& locale, int unguessedWordsCount, int coinsCount);
    void TrackEventHintUseRVCell(
        int fullLevelId, const std::string& locale, int unguessedWordsCount, const std::vector<std::string>& words);
    void TrackEventHintUseRVCellPerLevel(int count);
    void TrackClickHintStorage(const std::string& placeValue);
    void TrackHintStorageScreenOpen();
    void TrackClickHintStorageScreen();
    void TrackBonusWordsCollectEvent(GameType gameType);
    void TrackClickBonusWordsGameScreenEvent(bool isComplete);
    void TrackClickBonusWordsTakeEvent();
    void TrackClickBonusWordsRewardTakeEvent();
    void TrackDictionaryClick(GameType gameType);
    void TrackWordDescriptionClick(const std::string& source, const std::string& word);
    void TrackWordsMeaningDialogState(WordsMeaningDialogState state);
    void TrackFactOpenEvent();
    void TrackFactRating(const MainLevelFactViewInfo& info, bool like);

    // Advertisements.
    void TrackBannerShown();
    void TrackBannerClick();
    void TrackInterstitialShown();
    void TrackInterstitialShown(AnalyticsMap parameters);
    void TrackInterstitialClick();
    void TrackRewardedVideoClickEvent(RewardedPlacements placement);
    void TrackRewardVideoClickNotAvailableEvent(RewardedPlacements placement);
    void TrackRewardVideoClickNoInternetEvent(RewardedPlacements placement);
    void TrackRewardedVideoFinished(RewardedPlacements placement);
    void TrackIntestitialInsteadOfRewardedFinished(RewardedPlacements placement);
    // What one impression has earned, in dollars.
    void TrackAdRevenue(
        AdFormat format, const std::string& networkName, const std::string& adUnitId, const std::string& adFormat,
        double revenue);
    // Adds to the total ad revenue from this player, and reports each threshold when the total first exceeds it.
    void TrackRevenueEvent(double revenueValue);
    // The type is "Banner", "Interstitial" or "Rewarded".
    void TrackAdWaterfallResponse(const std::string& adType, int64_t latencyMillis, bool success);
    void UpdateWaterfallLatencyCache(const std::string& adType, int64_t latencyMillis);
    void TrackAdPlaceholderStart(const std::string& adType);
    void TrackAdPlaceholderFinish(const std::string& adType, bool isAuto);
    void TrackRewardedLoadingFailAfterShowEvent(const std::string& network);
    void TrackNoAdsEnabledProperty(bool isEnabled);
    void TrackGDPRConsentProperty(TypeConsentStatus status);
    void TrackApplovinSetConsentProperty(StatusConsentAccept status);
    void TrackAdInitialized(AnalyticsMap parameters);
    void TrackAdValidated(AnalyticsMap parameters);
    void TrackLastCreativeInfo(AnalyticsMap parameters);

    // Coins and items. The parameters of a change come from BiAnalyticsHelper and name its "source".
    void TrackCoinResourceSource(int count, const std::string& itemType, const std::string& itemId);
    void TrackCoinResourceSink(int count, const std::string& itemType, const std::string& itemId);
    void TrackCoinsCountEvent(int count);
    void TrackCoinsChangeEvent(int delta, int count, const Json& parameters);
    void TrackUserCoinsCountProperty(int count);
    void TrackItemsChangeEvent(ItemType itemType, int delta, const Json& parameters);
    void TrackToatalHint4UseProperty(int count);
    void TrackToatalFreeSpinUseProperty(int count);
    void TrackCoinsCountPerDayEvent(int day, int count);
    void TrackLevelsCountPerDayEvent(int day, int level);
    void TrackNoCoinsDialogShowEvent(const std::string& type);
    void TrackNoCoinsDialogRVFinishedEvent(const std::string& type);
    void TrackResourceBalanceUpdateData(const ResourceBalanceAnalyticUpdateData& data);
    void TrackResourceBalanceRewardApplied(const ResourceBalanceAnalyticRewardAppliedData& data);
    void TrackResourceBalanceDisable(const ResourceBalanceDisableData& data);

    // The shop.
    void TrackStoreOpen(GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements);
    void TrackBuyProduct(const std::string& itemId);
    void TrackBuySaleProduct(const std::string& itemId);
    void TrackBuyProductFailed(StoreFailureReason reason);
    // Also adds the price to the player's total spending. For a discounted offer the old price is added.
    void TrackIAP(const PurchaseReport& purchase, const std::string& purchasePlace);
    void TrackIAPCoins(const std::string& consoleId, int coinsCount);
    void TrackXsollaId(const std::string& xsollaId);
    void TrackXsollaPurchase(double revenue, const std::string& currency);
    void TrackShopMaximizeButtonClick(bool hasPromotion);
    void TrackShopGiftTutorialOpen();
    void TrackShopGiftClick(GiftType type);
    void TrackOfferScreenOpenEvent(const std::string& offerId, DialogPlacementType placementType);
    void TrackOfferScreenCloseEvent(const std::string& offerId, DialogPlacementType placementType);
    void TrackOfferUsedEvent(const std::string& offerId, DialogPlacementType placementType, bool result);
    void TrackShopActivitiesBlockClick(
        CurrencyMonetizationType monetizationType, RouterElementType placementType, ContainerItemType itemType,
        int totalLevel);
    void TrackShopActivitiesSlotState(int collectedCount);

    // The aquarium.
    void TrackAquariumTutorialDialogEvent(AquariumInfoDialogType type);
    void TrackAquariumClickItemsStoreEvent();
    void TrackAquariumsStarsCollectedEvent();
    void TrackAquariumsItemBoughtEvent(AquariumId id, const std::string& itemId);
    // Reports the contents of every aquarium that the player has reached.
    void TrackAquariumsInfoEvent();
    void TrackAquariumScreen();
    void TrackAquariumClick(AquariumId id);
    void TrackAquariumAllAquariumsChangeClickEvent(AquariumId id);
    void TrackAquariumChangeClickEvent(bool isNext, bool isOpened);
    void TrackAquariumChestProgress(int chestId);
    void TrackAquariumCompleteScreenClickEvent(AquariumId id);
    void TrackAquariumShellsCount(int count);
    void TrackAquariumStarsCount(int count);

    // The reward calendar, the welcome gift and the dialog of activities.
    void TrackCalendarRewardScreenOpenEvent();
    void TrackCalendarRewardScreenCloseEvent();
    void TrackCalendarRewardScreenClickExitEvent();
    void TrackCalendarRewardScreenTakeEvent(const std::string& placement);
    void TrackCalendarRewardCollectedEvent(int rewardDay);
    void TrackCalendarRewardInterruptEvent(int interruptDay);
    void TrackCalendarRewardMechanicEventActiveEvent(RewardEventType type);
    void TrackCalendarProgressbarRewardCollectedEvent(int chestNumber);
    void TrackCalendarProgressbarRewardAllCollectedEvent();
    void TrackEventWelcomeGiftOpen();
    void TrackEventWelcomeGiftGetReward();
    void TrackActivityDialogOpen(DialogPlacementType placementType);
    void TrackActivityDialogClick(ActivitiesDialogActivityType activityType);
    void TrackActivityDialogClose();

    // Chests, the reward road, the roulette and the money box.
    void TrackRewardChestWindowOpenEvent(const std::string& chestId);
    void TrackRewardChestContinueClickEvent(const std::string& chestId);
    void TrackRewardChestConfirmWindowOpenEvent(const std::string& chestId);
    void TrackRewardChestConfirmWindowRewardedContinueClickEvent(const std::string& chestId);
    void TrackRewardChestRewardedGetClickEvent(bool isInApp, const std::string& chestId);
    void TrackRewardChestConfirmWindowRewardedGetClickEvent(bool isInApp, const std::string& chestId);
    void TrackRewardChestVideoFinishedEvent(const std::string& placement);
    void TrackRewardChestLevelPackRewardGetEvent(const std::string& placement);
    void TrackRewardChestTutorialOpen();
    void TrackRewardRoadAutoOpenEvent();
    void TrackRewardRoadManuallyOpenEvent();
    void TrackRewardRoadClickExitButtonEvent();
    void TrackRewardRoadGetRewardEvent(int step, RoadRewardType type, ContainerItemType itemType, int count);
    void TrackRewardRoadUseAfterEvent(bool isAuto);
    void TrackOpenRouletteMainScreen();
    void TrackClickRouletteExitButton();
    void TrackClickRouletteSpin(SpinType type);
    void TrackGetRouletteReward(ContainerItemType itemType, int count);
    void TrackOpenRouletteChanceDialog();
    void TrackMoneyBoxDialogOpenEvent(const std::string& source, int coins);
    void TrackMoneyBoxInfoClick();
    void TrackMoneyBoxBuy(int tier, int coins, int playerLevel);
    void TrackOpenMoneyBox(int coins, double leftMinutes, int priority);
    void TrackMoneyBoxTierIncrease(int newTier);

    // Daily levels, their collections and Star Day.
    void TrackRuvuvovodOpenScreen(const std::string& eventName, RuvuvovodOpenPlace place);
    void TrackRuvuvovodTutorialOpen(RuvuvovodOpenPlace place);
    void TrackClickRuvuvovodTutorialScreen();
    void TrackClickExitRuvuvovodTutorialScreen();
    void TrackRuvuvovodGameScreen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodVictoryScreenOpen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodCollectionsDialogOpen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodCollectionUpdateDialogOpenEvent(RuvuvovodOpenPlace place);
    void TrackClickRuvuvovodCollectionResetScreen();
    void TrackRuvuvovodAllCollectionCompleteDialogOpen(RuvuvovodOpenPlace place);
    void TrackMonthlyCollectionsScreenOpen(
        RuvuvovodOpenPlace place, bool isMonthItemsCollected, bool isAllCollectionsCollected);
    void TrackClickRuvuvovodCollectScreen(DailyLevelOpenState openState);
    void TrackClickRuvuvovodCollectionButton(bool isMonthItemsCollected, bool isAllCollectionsCollected);
    void TrackClickRuvuvovodCollectionScreen(bool isOpened, bool hasNotification);
    void TrackClickRuvuvovodStartScreen(bool isEnable, bool isDailyLevelAvailable);
    void TrackRuvuvovodLevel(const std::string& levelId);
    void TrackRuvuvovodLevelFishCollect();
    void TrackRuvuvovodStarCollect();
    void TrackRuvuvovodLevelHintUsed(HintType hintType);
    void TrackRuvuvovodLevelComplete(
        int fishCount, int starsBefore, int starsCollected, const DateTime& selectedDate,
        DailyLevelOpenState openState);
    void TrackRuvuvovodLevelFishCollect(int fishCount);
    void TrackRuvuvovodLevelStarsCollect(int starsCount);
    void TrackRuvuvovodTotalStarsCollected(int starsCount);
    void TrackRuvuvovodLevelComplete(const DateTime& selectedDate, DailyLevelOpenState openState);
    void TrackRuvuvovodCurrentMonthItemCollected(const std::string& collectionId, const std::string& itemId);
    void TrackRuvuvovodCollectedCollection(const std::string& collectionId);
    void RuvuvovodChestOpen(bool hasCollectionItem, const DateTime& selectedDate, int chestTier);
    void TrackDailyMechanicEventActivationProperty(DailyMechanicType type);
    void TrackDailyMechanicTutorialOpenEvent(DailyMechanicType type, int fullLevelId);
    void TrackDailyMechanicClickMenuViewEvent(DailyMechanicType type);
    void TrackDailyMechanicElementsCollectEvent(DailyMechanicType type, int collectCount);
    void TracDailyMechanicStarDayUseEvent(HintPaymentType paymentType, int fullLevelId);
    void TrackSeaStarUseEvent(bool isItem);

    // The dive.
    void TrackDepthSecretsNewModeDialogOpen();
    void TrackDepthSecretsNewModeDialogClose(const std::string& closeBy);
    void TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState state);
    void TrackDepthSecretsLevelScreenOpen(const std::string& placement);
    void TrackDepthSecretsLevelScreenPlay(int levelId);
    void TrackDepthSecretsGameScreenOpenEvent();
    void TrackDepthSecretsLevelScreenBackClick();
    void TrackDepthSecretsProgression(int levelId);
    void TrackDepthSecretsCompleteLevel(int levelId);
    void TrackDepthSecretsCompletePack(int packId);
    void TrackDepthSecretsFinalScreenOpen();
    void TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState state);
    void TrackDepthSecretsEndLevelDialogOpen();
    void TrackCrosswordNoEnergy();
    void TrackCrosswordEnergyRestoreDialogOpen();
    void TrackCrosswordEnergyRestoreDialogExitClick();
    void TrackCrosswordEnergyRestoreDialogCoinRestoreClick();
    void TrackCrosswordEnergyRestoreDialogAdsRestoreClick();
    void TrackCrosswordFactOpenEvent();
    void TrackCrosswordFactRating(int crosswordFactId, bool like);
    void TrackDepthSecretsStartScreenTutorialOpen();

    // Events.
    void TrackCustomEventStartScreenOpen();
    void TrackCustomEventStartScreenClick(const std::string& clickSource);
    void TrackCustomEventElementCollect(CustomEventTier tier);
    void TrackCustomEventScreenOpen();
    void TrackCustomEventFinalScreenOpen();
    void TrackCustomEventTutorialOpen();
    void TrackCustomEventGetReward(int recipeId);
    void TrackCustomEventRecipeComplete();
    void TrackEventRegataStartScreenOpen();
    void TrackEventRegataScreenOpen();
    void TrackEventRegataFinalScreenOpen();
    void TrackEventRegataScreenTutorialOpen();
    void TrackEventRegataGetFirstPlaceReward();
    void TrackEventRegataGetAddReward(int chestNum);
    void TrackEventRegataVictoryPlayerPlace(int placeNum);
    void TrackEventRegataElementCollected(int collectedNum);
    void TrackDebugEventRegataBuoyCollected(int count);
    void TrackDebugEventRegataBotProccessing(AnalyticsMap parameters);
    void TrackDebugEventRegataFinalize(AnalyticsMap parameters);
    void TrackDebugEventRegataDialogUpdate(AnalyticsMap parameters);
    void TrackEventKnowledgeStartScreenClick(const std::string& parameter);
    void TrackEventKnowledgePointCollect(int score);
    void TrackEventKnowledgeStepComplete(int stepId);
    void TrackEventKnowledgeAllStepComplete();
    void TrackEventKnowledgeNewRecord(int newHighScore);
    void TrackEventKnowledgeFinalScreenOpen();
    void TrackEventSpoilerClick(EventMechanicType mechanicType, DialogPlacementType placementType);
    void TrackUseEventMechanic(EventMechanicType type, const LevelInfo& level);

    // Teams.
    void TrackTeamsStartScreenClick(int levelId);
    void TrackTeamsTutorialOpen();
    void TrackTeamsNoConnectDialogOpen();
    void TrackTeamsNoDataDialogOpen();
    void TrackTeamsNoDataDialogSaveClick();
    void TrackTeamsScreenOpen();
    void TrackTeamsDialogTabChange(const std::string& tabType);
    void TrackTeamsTutorialDialogOpen();
    void TrackTeamsInfoDialogOpen();
    void TrackTeamsEmblemCreateDialogOpen();
    void TrackTeamsEditDialogOpen();
    void TrackTeamsEditCurrentTeam();
    void TrackTeamsLeftDialogOpen();
    void TrackTeamsChangeDialogOpen();
    void TrackTeamsChangeCurrentTeam();
    void TrackTeamsUserExcludeDialogOpen();
    void TrackTeamsExcludeUser();
    void TrackTeamsLeftCurrentTeam();
    void TrackTeamsLeaderChange();
    void TrackTeamsChatSystemMessage(const std::string& type);
    void TrackTeamsSendMessage(bool isSuccess);
    void TrackTeamsHelpRequest(bool isSuccess);
    void TrackTeamsHelpRequestGetHint(bool isSuccess);
    void TrackTeamsHelpWithARequest();

    // The tournament and the leaderboard. A league is written "03_07".
    void TrackTournamentUserIdProperty(const std::string& userId);
    void TrackCurrentLeagueProperty(const std::string& league);
    void TrackTournamentChangeRoomEvent(const std::string& roomId, const std::string& league);
    void TrackTournamentRoomUsersEvent(int count);
    void TrackTournamentWeekActivityEvent(const std::string& league, const DateTime& date);
    void TrackTournamentNotificationOpenEvent(const std::string& value);
    void TrackTournamentOfflineUseEvent(const std::string& value);
    void TrackTournamentLeagueChangeEvent(LeagueChangeType type, const std::string& league);
    void TrackTournamentLeagueChangeDialogEvent(const std::string& leagueFrom, const std::string& leagueTo);
    void TrackTournamentCyclePointsEvent(const std::string& league, int place, int score, int levelId);
    void TrackLeaderboardStartScreenClickEvent(int levelId);
    void TrackLeaderboardNoConnectDialogOpenEvent();
    void TrackLeaderboardNoDataDialogOpenEvent();
    void TrackLeaderboardNoDataDialogSaveClickEvent();
    void TrackLeaderboardTutorialDialogOpenEvent();
    void TrackLeaderboardSegmentChangeEvent(const std::string& region, const std::string& time);
    void TrackRatingTutorialOpen();
    void TrackLeaderboardScreenOpenEvent();

    // The profile, the cloud save and the account.
    void TrackSaveProgressDialogOpenEvent();
    void TrackSaveProgressDialogExitClickEvent();
    void TrackSaveProgressDialogSaveClickEvent();
    void TrackSaveProgressConfirmationDialogOpenEvent();
    void TrackSaveProgressConfirmationDialogEnableClickEvent();
    void TrackSaveProgressConfirmationDialogDisableClickEvent();
    void TrackSaveProgressConfirmationDialogExitClickEvent();
    void TrackSaveProgressEnabledEvent();
    void TrackSaveProgressDisabledEvent();
    void TrackPlayerProfileDisableSaveClickEvent();
    void TrackSettingsRestoreProgressClickEvent();
    void TrackSettingsSaveProgressClickEvent();
    void TrackProgressRestoreEvent(bool isGooglePlay);
    void TrackEventProgressRestored();
    void DBG_TrackFailedToGetLevelsPassedCounterEvent();
    void TrackPlayerProfileEnableSaveClickEvent();
    void TrackGooglePlayAuthEvent(bool result);
    void TrackPlayerProfileScreenOpen(const std::string& placement);
    void TrackAvatarsDialogOpen();
    void TrackSelectAvatar(int avatarId);
    void TrackBuyAvatar(int avatarId);
    void TrackEventAccountDeleteDialogOpen();
    void TrackEventAccountDeleteDialogTextInput();
    void TrackEventAccountDeleteDialogClick(bool isActive);
    void TrackEventAccountDeleteDialogClose(const std::string& buttonType);
    void TrackEventUserAccountDelete();

    // The start of the game, the device, and where the player came from. TrackRetention reports certain numbers of days
    // since the first start, each of them once.
    void TrackRetention();
    // Must be called once per run. Keywords and the test mode are reported again after each fetch of the configuration.
    void TrackSystemAnalytics();
    void TrackKVHKeywords();
    void TrackABSegmentEvent(const std::string& segment);
    void TrackKeywordsParameter(const std::string& keywords);
    void TrackKeywords2Parameter(const std::string& keywords);
    void TrackKeywords3Parameter(const std::string& keywords);
    void TrackTestMode();
    void TrackDefaultProperties();
    void TrackSessionCount();
    void TrackDeviceInfoEvent();
    void TrackNewInstallEvent();
    void TrackInstallDate(const std::string& installDate);
    void TrackNoGoogleServices(bool isMissing);
    void TrackMediaSource(const std::string& value);
    void TrackCampaign(const std::string& value);
    void TrackAgency(const std::string& value);
    void TrackMediaSourceReceivedEvent(const std::string& mediaSource);
    void TrackMediaSourceLevel11Event();
    void TrackMediaSourceLevel11ConfigEvent();
    void TrackMediaSourceLevel21Event();
    void TrackInstallId(const std::string& installId);
    void TrackAppPause(bool isPause);
    void TrackPlayerLocalTime();
    void TrackOfflineTimeEvent(int timeSec);
    void TrackMigrateVersionEvent(int from, int to);
    void TrackExceptionEvent(const std::string& exceptionType, const std::string& exception);

    // The configuration and its experiments. Versions are given as text. The status of a fetch is "Success", "Failure"
    // or "Pending"; a success is reported without a reason.
    void TrackRemoteConfigFetched(const std::string& status, const std::string& reason);
    void TrackSyncFirebaseEvent(bool isSuccess, const std::vector<std::string>& parametersList);
    void TrackRemoteConfigsApplyEvent(const Json& documents, std::optional<int> loadTime);
    void TrackPromotionConfigDefault(const std::string& version, const std::string& text);
    void TrackPromotionConfigReceiveVersion(const std::string& version, const std::string& text);
    void TrackPromotionConfigVersionChange(const std::string& version, const std::string& text);
    void TrackPromotionConfigApplied(const std::string& version);
    void TrackAdMediationConfigStateEvent(bool isSuccess, const std::string& version);
    void TrackSLConfigArrivalDebugEvent();
    void TrackPromotionConfigKeyUpdated();
    void TrackEarlyTestProperty(const std::string& keyword, const std::string& value);
    void TrackEarlyExpAssigned(const std::string& expId, const std::string& keyword, const std::string& variant);
    void TrackEarlyExpSkipped(const std::string& reason);
    void TrackEarlyExpSkipped(const std::string& reason, const std::string& expId);
    void TrackEarlyExpTimeoutSkip();
    void TrackEarlyExpConfigUnavailable();

    // Terms, consent, reminders, ratings and links.
    void TrackTermOfUseOpenDialogEvent();
    void TrackTermOfUseAcceptEvent();
    void TrackClickUrlTermsOfUseEvent();
    void TrackClickUrlPrivacyPolicyEvent();
    void TrackSettingsCMPClickEvent();
    void TrackPreATTDialogOpen();
    void TrackPreATTDialogClose();
    void TrackATTDialogInitializeEvent(const std::string& status);
    void TrackATTConsentUserProperty(const std::string& status);
    void TrackUserConsentTypeUserProperty(const std::string& consentType);
    void TrackNotificationOpenApp(const std::string& notificationId);
    void TrackNotificationDialogShown(const std::string& notificationId);
    void TrackNotificationRewardGet(const std::string& notificationId);
    void TrackIOSNotificationGranted(bool granted);
    void TrackShownRateUsDialogShownEvent(const std::string& dialogType, int count, int level);
    void TrackNewRateUsDialogClickEvent(const std::string& closeType, bool isStarsClicked, int level);
    void TrackNewRateUsNativeStatusEvent(bool isSuccess, int level, const std::string& error);
    void TrackOpenRating();
    void TrackAchievementsRating();
    void TrackDeepLinkRestoreSuccess(const std::string& installId, const std::string& linkId);
    void TrackDeepLinkRestoreFail(const std::string& installId, const std::string& linkId, const std::string& reason);

    // Screens, dialogs and settings.
    void TrackTabBarClickEvent(NavBarMenuElementType tab);
    void TrackTabBarSwipeEvent(NavBarMenuElementType tab);
    void TrackFrameActivateLockedEvent(NavBarMenuElementType tab);
    void TrackMainScreenBackClickEvent(const std::string& source);
    void TrackChangeScreen(RouterElementType type);
    void TrackDialogOpenEvent(const std::string& name);
    void TrackLockedButtonClick(UnLockElementType element);
    void TrackAppExitDialogShowEvent(const std::string& source);
    // An empty button name means that the player has left the game.
    void TrackAppExitDialogActionEvent(const std::string& buttonName);
    void TrackLanguageChange(const std::string& previousLanguage, const std::string& targetLanguage);
    void TrackSoundEnableChange(bool isEnable);
    void TrackMusicEnableChange(bool isEnable);

private:
    void Send(const AnalyticsCall& call);
    void SendTo(TypeId provider, AnalyticsCall call);
    // Must wrap every report that uses a service or can throw because of an argument.
    void Guard(const std::function<void()>& report);
    void SetAbTestGroup(const std::string& group);

    // Must only be used inside Guard, because most of these can throw.
    Container& Services() const;
    BiAnalyticsHelper* FindBiHelper() const;
    PlayerSettings& Player() const;
    std::string Locale() const;
    int Level() const;
    std::string CurrentCustomEventType() const;
    AnalyticsMap GetNotificationParameters(const std::string& notificationId) const;
    // In milliseconds; -1 before the first answer.
    int64_t WaterfallLatency(const std::string& adType) const;

    // Services are only looked up when a report needs them, because they make reports themselves.
    Service<Container> _services;
    std::unique_ptr<AnalyticsRoute> _route;
    std::unique_ptr<AnalyticsMap> _earlyTestProperties;
    std::map<std::string, int64_t> _lastWaterfallLatency;
};
