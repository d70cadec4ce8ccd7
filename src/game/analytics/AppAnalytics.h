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

// The single entry point for everything that the game reports, and the list of all reports. Those that need more than a
// name and one text or number have their bodies in "vocabulary", one file for each group. Calls are allowed at any time
// and never throw or wait: a report that fails is logged and dropped. Reports made before Initialize are held until
// then.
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
    void TrackRatingProperty(int value) { TrackProperty("rating_collect", value); }
    // Does nothing at present.
    void TrackComboCompleteEvent(int comboAmount);
    void TrackSelectWord(
        int levelId, int secondsAfterLastFinding, SelectWordResult type, const std::string& words, GameType gameType,
        bool foundAfterAnyHint, int openLetters);
    void TrackFinalScreenEvent() { TrackEvent("final_screen"); }
    void TrackGameInput(const GameInputData& data);
    void TrackLevelInfoLevelState(const std::string& locale, const LevelInfo& level, LevelStateType state);
    void TrackLevelInfoUseHint(LevelType levelType, const std::string& locale, int levelId, HintType hintType);
    void TrackLevelInfoUseRewardedHint(LevelType levelType, const std::string& locale, int levelId);
    void TrackLevelInfoOpenDictionary(LevelType levelType, const std::string& locale, int levelId);
    void TrackLevelInfoUseSlotMachine(LevelType levelType, const std::string& locale, int levelId);

    // Quests.
    void TrackQuestScreenOpenEvent() { TrackEvent("quest_screen_open"); }
    void TrackQuestTutorialShowEvent(bool isGameScreen)
    {
        TrackEvent("quest_tutorial_show", "place", isGameScreen ? "game_screen" : "quest_window");
    }
    void TrackQuestCompleteEvent(const QuestData& quest, int step);
    void TrackQuestCompleteEvent(const QuestData& quest, bool isComplete);
    void TrackQuestDailyCompleteProperty() { TrackPropertyCounter("quest_daily_complete"); }
    void TrackQuestWeeklyCompleteProperty() { TrackPropertyCounter("quest_weekly_complete"); }
    void TrackDailyQuestUnlockEvent() { TrackEvent("quest_daily_weekly_unlock"); }
    void TrackWeeklyQuestCompleted(int step) { TrackEvent("weekly_quest_complete", "step", step); }
    void TrackWeeklyAllQuestCompleted() { TrackEvent("weekly_all_quest_complete"); }

    // The speed of the player. Each range is given with the average seconds per level.
    void TrackSkillSegmentAssignedEvent(
        const std::vector<std::pair<SegmentationRange, float>>& ranges, float skillScore, SkillSegmentType segmentType,
        int level, const std::string& locale);
    void TrackSkillSegmentSkipEven() { TrackEvent("skill_segment_skip"); }
    void TrackSkillSegmentProperty(SkillSegmentType segmentType);
    void TrackLevelBalanceSystemDisabledEvent(const std::string& locale, int level);

    // Hints, extra words, the dictionary and facts.
    void TrackClickHintWithoutMoney(HintType hintType, int levelId);
    void TrackClickHint(int hintCost, HintType hintType, int levelId);
    // A cumulative hint is one from the player's stock.
    void TrackClickHint(GameType gameType, HintType hintType, bool isCumulative);
    void TrackTotalHintUsePropertyCounter(HintType hintType);
    void TrackHintShuffleUse(int levelId) { TrackEvent("hint_shuffle_use", "level", levelId); }
    void TrackHintAccumulation(const std::string& place) { TrackEvent("hint_accumulation", "place", place); }
    void TrackHintCursorMechanicTimeAppear();
    void TrackHintCursorMechanicInputAppear();
    void TrackEventRewardedHintTutorialShown() { TrackEvent("rv_hint_tutorial_shown"); }
    void TrackEventRewardedHintTutorialOpen() { TrackEvent("rv_hint_tutorial_open"); }
    void TrackEventRewardedHintTutorialExit() { TrackEvent("rv_hint_tutorial_exit"); }
    void TrackEventRewardedHintTutorialGetHint() { TrackEvent("rv_hint_tutorial_get_hint"); }
    void TrackEventHintClickRVCell(int fullLevelId, const std::string& locale, int unguessedWordsCount, int coinsCount);
    void TrackEventHintUseRVCell(
        int fullLevelId, const std::string& locale, int unguessedWordsCount, const std::vector<std::string>& words);
    void TrackEventHintUseRVCellPerLevel(int count)
    {
        TrackEvent("hint_use_rv_cell_per_level", "hint_use_rv_cell", count);
    }
    void TrackClickHintStorage(const std::string& placeValue) { TrackEvent("click_hint_storage", "place", placeValue); }
    void TrackHintStorageScreenOpen() { TrackEvent("hint_storage_screen_open"); }
    void TrackClickHintStorageScreen() { TrackEvent("click_hint_storage_screen"); }
    void TrackBonusWordsCollectEvent(GameType gameType);
    void TrackClickBonusWordsGameScreenEvent(bool isComplete);
    void TrackClickBonusWordsTakeEvent() { TrackEvent("click_bonus_words_take"); }
    void TrackClickBonusWordsRewardTakeEvent() { TrackEvent("click_bonus_words_reward_take"); }
    void TrackDictionaryClick(GameType gameType);
    void TrackWordDescriptionClick(const std::string& source, const std::string& word);
    void TrackWordsMeaningDialogState(WordsMeaningDialogState state);
    void TrackFactOpenEvent() { TrackEvent("fact_open"); }
    void TrackFactRating(const MainLevelFactViewInfo& info, bool like);

    // Advertisements.
    void TrackBannerShown();
    void TrackBannerClick() { TrackEvent("ad_banner_click"); }
    void TrackInterstitialShown();
    void TrackInterstitialShown(AnalyticsMap parameters);
    void TrackInterstitialClick() { TrackEvent("ad_inters_click"); }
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
    void TrackAdPlaceholderStart(const std::string& adType) { TrackEvent("placeholder_start", "ads_type", adType); }
    void TrackAdPlaceholderFinish(const std::string& adType, bool isAuto);
    void TrackRewardedLoadingFailAfterShowEvent(const std::string& network)
    {
        TrackEvent("rv_loading_fail_after_rv_shown", "network_name", network);
    }
    void TrackNoAdsEnabledProperty(bool isEnabled) { TrackProperty("no_ads_enabled", isEnabled); }
    void TrackGDPRConsentProperty(TypeConsentStatus status);
    void TrackApplovinSetConsentProperty(StatusConsentAccept status);
    void TrackAdInitialized(AnalyticsMap parameters);
    void TrackAdValidated(AnalyticsMap parameters);
    void TrackLastCreativeInfo(AnalyticsMap parameters);

    // Coins and items. The parameters of a change come from BiAnalyticsHelper and name its "source".
    void TrackCoinResourceSource(int count, const std::string& itemType, const std::string& itemId);
    void TrackCoinResourceSink(int count, const std::string& itemType, const std::string& itemId);
    void TrackCoinsCountEvent(int count) { TrackEvent("coins_count", "count", count); }
    void TrackCoinsChangeEvent(int delta, int count, const Json& parameters);
    void TrackUserCoinsCountProperty(int count) { TrackProperty("user_coins_count", count); }
    void TrackItemsChangeEvent(ItemType itemType, int delta, const Json& parameters);
    void TrackToatalHint4UseProperty(int count) { TrackPropertyCounter("total_hint_4_use", count); }
    void TrackToatalFreeSpinUseProperty(int count) { TrackPropertyCounter("total_freespin_use", count); }
    void TrackCoinsCountPerDayEvent(int day, int count);
    void TrackLevelsCountPerDayEvent(int day, int level);
    void TrackNoCoinsDialogShowEvent(const std::string& type) { TrackEvent("no_coins_dialog_show", "type", type); }
    void TrackNoCoinsDialogRVFinishedEvent(const std::string& type)
    {
        TrackEvent("no_coins_dialog_type_rv_finished", "type", type);
    }
    void TrackResourceBalanceUpdateData(const ResourceBalanceAnalyticUpdateData& data);
    void TrackResourceBalanceRewardApplied(const ResourceBalanceAnalyticRewardAppliedData& data);
    void TrackResourceBalanceDisable(const ResourceBalanceDisableData& data);

    // The shop.
    void TrackStoreOpen(GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements);
    void TrackBuyProduct(const std::string& itemId) { TrackEvent("store_start_buy_product", "id", itemId); }
    void TrackBuySaleProduct(const std::string& itemId) { TrackEvent("store_start_buy_sale_product", "id", itemId); }
    void TrackBuyProductFailed(StoreFailureReason reason);
    // Also adds the price to the player's total spending. For a discounted offer the old price is added.
    void TrackIAP(const PurchaseReport& purchase, const std::string& purchasePlace);
    void TrackIAPCoins(const std::string& consoleId, int coinsCount);
    void TrackXsollaId(const std::string& xsollaId) { TrackProperty("kvh_xsolla_id", xsollaId); }
    void TrackXsollaPurchase(double revenue, const std::string& currency);
    void TrackShopMaximizeButtonClick(bool hasPromotion);
    void TrackShopGiftTutorialOpen() { TrackEvent("shop_gift_tutorial_open"); }
    void TrackShopGiftClick(GiftType type);
    void TrackOfferScreenOpenEvent(const std::string& offerId, DialogPlacementType placementType);
    void TrackOfferScreenCloseEvent(const std::string& offerId, DialogPlacementType placementType);
    void TrackOfferUsedEvent(const std::string& offerId, DialogPlacementType placementType, bool result);
    void TrackShopActivitiesBlockClick(
        CurrencyMonetizationType monetizationType, RouterElementType placementType, ContainerItemType itemType,
        int totalLevel);
    void TrackShopActivitiesSlotState(int collectedCount) { TrackEvent("slot_states", "collect", collectedCount); }

    // The aquarium.
    void TrackAquariumTutorialDialogEvent(AquariumInfoDialogType type);
    void TrackAquariumClickItemsStoreEvent() { TrackEvent("click_aquarium_store"); }
    void TrackAquariumsStarsCollectedEvent() { TrackEvent("aquarium_star_collect"); }
    void TrackAquariumsItemBoughtEvent(AquariumId id, const std::string& itemId);
    // Reports the contents of every aquarium that the player has reached.
    void TrackAquariumsInfoEvent();
    void TrackAquariumScreen() { TrackEvent("aquarium_screen"); }
    void TrackAquariumClick(AquariumId id);
    void TrackAquariumAllAquariumsChangeClickEvent(AquariumId id);
    void TrackAquariumChangeClickEvent(bool isNext, bool isOpened)
    {
        TrackEvent("aq_change_click", isNext ? "next" : "previous", isOpened ? "opened" : "locked");
    }
    void TrackAquariumChestProgress(int chestId);
    void TrackAquariumCompleteScreenClickEvent(AquariumId id);
    void TrackAquariumShellsCount(int count) { TrackProperty("aq_shells", count); }
    void TrackAquariumStarsCount(int count) { TrackProperty("aq_stars", count); }

    // The reward calendar, the welcome gift and the dialog of activities.
    void TrackCalendarRewardScreenOpenEvent() { TrackEvent("calendar_reward_screen_open"); }
    void TrackCalendarRewardScreenCloseEvent() { TrackEvent("calendar_reward_screen_close"); }
    void TrackCalendarRewardScreenClickExitEvent() { TrackEvent("click_exit_calendar_reward_screen"); }
    void TrackCalendarRewardScreenTakeEvent(const std::string& placement)
    {
        TrackEvent("click_take_calendar_reward_screen", "placement", placement);
    }
    void TrackCalendarRewardCollectedEvent(int rewardDay);
    void TrackCalendarRewardInterruptEvent(int interruptDay)
    {
        TrackEvent("calendar_reward_interrupt", "day_interruption", interruptDay);
    }
    void TrackCalendarRewardMechanicEventActiveEvent(RewardEventType type);
    void TrackCalendarProgressbarRewardCollectedEvent(int chestNumber)
    {
        TrackEvent("calendar_progressbar_reward_collected", "chest", chestNumber);
    }
    void TrackCalendarProgressbarRewardAllCollectedEvent() { TrackEvent("calendar_progressbar_reward_all_collected"); }
    void TrackEventWelcomeGiftOpen() { TrackEvent("welcom_gift_open"); }
    void TrackEventWelcomeGiftGetReward() { TrackEvent("welcome_gift_get_reward"); }
    void TrackActivityDialogOpen(DialogPlacementType placementType);
    void TrackActivityDialogClick(ActivitiesDialogActivityType activityType);
    void TrackActivityDialogClose() { TrackEvent("game_screen_activity_dialog_exit"); }

    // Chests, the reward road, the roulette and the money box.
    void TrackRewardChestWindowOpenEvent(const std::string& chestId)
    {
        TrackEvent("reward_chest_window_open", "chest_id", chestId);
    }
    void TrackRewardChestContinueClickEvent(const std::string& chestId)
    {
        TrackEvent("reward_chest_continue_click", "chest_id", chestId);
    }
    void TrackRewardChestConfirmWindowOpenEvent(const std::string& chestId)
    {
        TrackEvent("confirm_window_open", "chest_id", chestId);
    }
    void TrackRewardChestConfirmWindowRewardedContinueClickEvent(const std::string& chestId)
    {
        TrackEvent("confirm_window_rewarded_continue_click", "chest_id", chestId);
    }
    void TrackRewardChestRewardedGetClickEvent(bool isInApp, const std::string& chestId)
    {
        TrackEvent("reward_chest_rewarded_get_click", isInApp ? "in_app" : "rewarded", chestId);
    }
    void TrackRewardChestConfirmWindowRewardedGetClickEvent(bool isInApp, const std::string& chestId)
    {
        TrackEvent("confirm_window_rewarded_get_click", isInApp ? "in_app" : "rewarded", chestId);
    }
    void TrackRewardChestVideoFinishedEvent(const std::string& placement)
    {
        TrackEvent("reward_chest_video_finished", "placement", placement);
    }
    void TrackRewardChestLevelPackRewardGetEvent(const std::string& placement)
    {
        TrackEvent("level_pack_reward_get", "placement", placement);
    }
    void TrackRewardChestTutorialOpen() { TrackEvent("reward_chest_tutorial_open"); }
    void TrackRewardRoadAutoOpenEvent() { TrackEvent("auto_open_rewardRoad"); }
    void TrackRewardRoadManuallyOpenEvent() { TrackEvent("manually_open_rewardRoad"); }
    void TrackRewardRoadClickExitButtonEvent() { TrackEvent("click_rewardRoad_exit_button"); }
    void TrackRewardRoadGetRewardEvent(int step, RoadRewardType type, ContainerItemType itemType, int count);
    void TrackRewardRoadUseAfterEvent(bool isAuto)
    {
        TrackEvent("use_after", "open", isAuto ? "start_show" : "manually_open");
    }
    void TrackOpenRouletteMainScreen() { TrackEvent("open_roulette_main_screen"); }
    void TrackClickRouletteExitButton() { TrackEvent("click_roulette_exit_button"); }
    void TrackClickRouletteSpin(SpinType type);
    void TrackGetRouletteReward(ContainerItemType itemType, int count);
    void TrackOpenRouletteChanceDialog() { TrackEvent("open_roulette_chance_dialog"); }
    void TrackMoneyBoxDialogOpenEvent(const std::string& source, int coins);
    void TrackMoneyBoxInfoClick() { TrackEvent("piggy_bank_info_click"); }
    void TrackMoneyBoxBuy(int tier, int coins, int playerLevel);
    void TrackOpenMoneyBox(int coins, double leftMinutes, int priority);
    void TrackMoneyBoxTierIncrease(int newTier) { TrackEvent("piggy_bank_tier_increase", "tier", newTier); }

    // Daily levels, their collections and Star Day.
    void TrackRuvuvovodOpenScreen(const std::string& eventName, RuvuvovodOpenPlace place);
    void TrackRuvuvovodTutorialOpen(RuvuvovodOpenPlace place);
    void TrackClickRuvuvovodTutorialScreen() { TrackEvent("click_ruvuvovod_tutorial_screen"); }
    void TrackClickExitRuvuvovodTutorialScreen() { TrackEvent("click_exit_ruvuvovod_tutorial_screen"); }
    void TrackRuvuvovodGameScreen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodVictoryScreenOpen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodCollectionsDialogOpen(RuvuvovodOpenPlace place);
    void TrackRuvuvovodCollectionUpdateDialogOpenEvent(RuvuvovodOpenPlace place);
    void TrackClickRuvuvovodCollectionResetScreen() { TrackEvent("click_ruvuvovod_colletion_reset_screen"); }
    void TrackRuvuvovodAllCollectionCompleteDialogOpen(RuvuvovodOpenPlace place);
    void TrackMonthlyCollectionsScreenOpen(
        RuvuvovodOpenPlace place, bool isMonthItemsCollected, bool isAllCollectionsCollected);
    void TrackClickRuvuvovodCollectScreen(DailyLevelOpenState openState);
    void TrackClickRuvuvovodCollectionButton(bool isMonthItemsCollected, bool isAllCollectionsCollected);
    void TrackClickRuvuvovodCollectionScreen(bool isOpened, bool hasNotification);
    void TrackClickRuvuvovodStartScreen(bool isEnable, bool isDailyLevelAvailable);
    void TrackRuvuvovodLevel(const std::string& levelId) { TrackEvent("ruvuvovod_level", "level_id", levelId); }
    void TrackRuvuvovodLevelFishCollect() { TrackEvent("ruvuvovod_fish_collect"); }
    void TrackRuvuvovodStarCollect() { TrackEvent("ruvuvovod_star_collect"); }
    void TrackRuvuvovodLevelHintUsed(HintType hintType);
    void TrackRuvuvovodLevelComplete(
        int fishCount, int starsBefore, int starsCollected, const DateTime& selectedDate,
        DailyLevelOpenState openState);
    void TrackRuvuvovodLevelFishCollect(int fishCount)
    {
        TrackEvent("ruvuvovod_level_fish_collect", "count", fishCount);
    }
    void TrackRuvuvovodLevelStarsCollect(int starsCount)
    {
        TrackEvent("ruvuvovod_level_stars_collcet", "count", starsCount);
    }
    void TrackRuvuvovodTotalStarsCollected(int starsCount)
    {
        TrackPropertyCounter("ruvuvovod_total_stars_collect", starsCount);
    }
    void TrackRuvuvovodLevelComplete(const DateTime& selectedDate, DailyLevelOpenState openState);
    void TrackRuvuvovodCurrentMonthItemCollected(const std::string& collectionId, const std::string& itemId)
    {
        TrackEvent("ruvuvovod_element_collected", collectionId, itemId);
    }
    void TrackRuvuvovodCollectedCollection(const std::string& collectionId)
    {
        TrackEvent("ruvuvovod_all_collection_element_collected", "collection", collectionId);
    }
    void RuvuvovodChestOpen(bool hasCollectionItem, const DateTime& selectedDate, int chestTier);
    void TrackDailyMechanicEventActivationProperty(DailyMechanicType type);
    void TrackDailyMechanicTutorialOpenEvent(DailyMechanicType type, int fullLevelId);
    void TrackDailyMechanicClickMenuViewEvent(DailyMechanicType type);
    void TrackDailyMechanicElementsCollectEvent(DailyMechanicType type, int collectCount);
    void TracDailyMechanicStarDayUseEvent(HintPaymentType paymentType, int fullLevelId);
    void TrackSeaStarUseEvent(bool isItem) { TrackEvent("sea_star_use", "type", isItem ? "item" : "star_day"); }

    // The dive.
    void TrackDepthSecretsNewModeDialogOpen() { TrackEvent("crossword_start_dialog_open"); }
    void TrackDepthSecretsNewModeDialogClose(const std::string& closeBy)
    {
        TrackEvent("crossword_start_dialog_close", "close_by", closeBy);
    }
    void TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState state);
    void TrackDepthSecretsLevelScreenOpen(const std::string& placement)
    {
        TrackEvent("crossword_level_screen_open", "placement", placement);
    }
    void TrackDepthSecretsLevelScreenPlay(int levelId)
    {
        TrackEvent("crossword_level_screen_play_click", "level_id", levelId);
    }
    void TrackDepthSecretsGameScreenOpenEvent() { TrackEvent("crossword_game_screen_open"); }
    void TrackDepthSecretsLevelScreenBackClick() { TrackEvent("crossword_level_screen_back_click"); }
    void TrackDepthSecretsProgression(int levelId) { TrackProperty("crossword_unlocked_level", levelId); }
    void TrackDepthSecretsCompleteLevel(int levelId);
    void TrackDepthSecretsCompletePack(int packId);
    void TrackDepthSecretsFinalScreenOpen() { TrackEvent("crossword_final_screen_open"); }
    void TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState state);
    void TrackDepthSecretsEndLevelDialogOpen() { TrackEvent("crossword_end_level_dialog_open"); }
    void TrackCrosswordNoEnergy() { TrackEvent("crossword_no_energy"); }
    void TrackCrosswordEnergyRestoreDialogOpen() { TrackEvent("crossword_energy_restore_dialog_open"); }
    void TrackCrosswordEnergyRestoreDialogExitClick() { TrackEvent("crossword_energy_restore_dialog_exit_click"); }
    void TrackCrosswordEnergyRestoreDialogCoinRestoreClick()
    {
        TrackEvent("crossword_energy_restore_dialog_coin_restore_click");
    }
    void TrackCrosswordEnergyRestoreDialogAdsRestoreClick()
    {
        TrackEvent("crossword_energy_restore_dialog_ads_restore_click");
    }
    void TrackCrosswordFactOpenEvent() { TrackEvent("crossword_fact_open"); }
    void TrackCrosswordFactRating(int crosswordFactId, bool like);
    void TrackDepthSecretsStartScreenTutorialOpen() { TrackEvent("crossword_start_screen_tutorial_open"); }

    // Events.
    void TrackCustomEventStartScreenOpen();
    void TrackCustomEventStartScreenClick(const std::string& clickSource)
    {
        TrackEvent("event_custom_start_screen_click", clickSource, clickSource);
    }
    void TrackCustomEventElementCollect(CustomEventTier tier);
    void TrackCustomEventScreenOpen();
    void TrackCustomEventFinalScreenOpen();
    void TrackCustomEventTutorialOpen();
    void TrackCustomEventGetReward(int recipeId);
    void TrackCustomEventRecipeComplete();
    void TrackEventRegataStartScreenOpen() { TrackEvent("event_regatta_start_screen_open"); }
    void TrackEventRegataScreenOpen() { TrackEvent("event_regatta_screen_open"); }
    void TrackEventRegataFinalScreenOpen() { TrackEvent("event_regatta_final_screen_open"); }
    void TrackEventRegataScreenTutorialOpen() { TrackEvent("event_regatta_screen_tutorial_open"); }
    void TrackEventRegataGetFirstPlaceReward() { TrackEvent("event_regatta_get_first_place_reward"); }
    void TrackEventRegataGetAddReward(int chestNum) { TrackEvent("event_regatta_get_add_reward", "num", chestNum); }
    void TrackEventRegataVictoryPlayerPlace(int placeNum)
    {
        TrackEvent("event_regatta_victory_player_place", "num", placeNum);
    }
    void TrackEventRegataElementCollected(int collectedNum)
    {
        TrackEvent("event_regatta_element_collected", "num", collectedNum);
    }
    void TrackDebugEventRegataBuoyCollected(int count) { TrackEvent("DB_regatta_buoy_collected", "count", count); }
    void TrackDebugEventRegataBotProccessing(AnalyticsMap parameters);
    void TrackDebugEventRegataFinalize(AnalyticsMap parameters);
    void TrackDebugEventRegataDialogUpdate(AnalyticsMap parameters);
    void TrackEventKnowledgeStartScreenClick(const std::string& parameter)
    {
        TrackEvent("event_knowledge_start_screen_click", "state", parameter);
    }
    void TrackEventKnowledgePointCollect(int score) { TrackEvent("event_knowledge_point_collect", "value", score); }
    void TrackEventKnowledgeStepComplete(int stepId) { TrackEvent("event_knowledge_step_complete", "step_id", stepId); }
    void TrackEventKnowledgeAllStepComplete() { TrackEvent("event_knowledge_all_step_complete"); }
    void TrackEventKnowledgeNewRecord(int newHighScore)
    {
        TrackEvent("event_knowledge_new_record", "value", newHighScore);
    }
    void TrackEventKnowledgeFinalScreenOpen() { TrackEvent("event_knowledge_final_screen_open"); }
    void TrackEventSpoilerClick(EventMechanicType mechanicType, DialogPlacementType placementType);
    void TrackUseEventMechanic(EventMechanicType type, const LevelInfo& level);

    // Teams.
    void TrackTeamsStartScreenClick(int levelId) { TrackEvent("teams_start_screen_click", "level_id", levelId); }
    void TrackTeamsTutorialOpen() { TrackEvent("teams_tutorial_open"); }
    void TrackTeamsNoConnectDialogOpen() { TrackEvent("teams_no_connect_dialog_open"); }
    void TrackTeamsNoDataDialogOpen() { TrackEvent("teams_no_data_dialog_open"); }
    void TrackTeamsNoDataDialogSaveClick() { TrackEvent("teams_no_data_dialog_save_click"); }
    void TrackTeamsScreenOpen() { TrackEvent("teams_screen_open"); }
    void TrackTeamsDialogTabChange(const std::string& tabType)
    {
        TrackEvent("teams_dialog_tab_change", "tab_type", tabType);
    }
    void TrackTeamsTutorialDialogOpen() { TrackEvent("teams_tutorial_dialog_open"); }
    void TrackTeamsInfoDialogOpen() { TrackEvent("teams_info_dialog_open"); }
    void TrackTeamsEmblemCreateDialogOpen() { TrackEvent("teams_emblem_create_dialog_open"); }
    void TrackTeamsEditDialogOpen() { TrackEvent("teams_edit_dialog_open"); }
    void TrackTeamsEditCurrentTeam() { TrackEvent("teams_edit_current_team"); }
    void TrackTeamsLeftDialogOpen() { TrackEvent("teams_left_dialog_open"); }
    void TrackTeamsChangeDialogOpen() { TrackEvent("teams_change_dialog_open"); }
    void TrackTeamsChangeCurrentTeam() { TrackEvent("teams_change_current_team"); }
    void TrackTeamsUserExcludeDialogOpen() { TrackEvent("teams_user_exclude_dialog_open"); }
    void TrackTeamsExcludeUser() { TrackEvent("teams_exlude_user"); }
    void TrackTeamsLeftCurrentTeam() { TrackEvent("teams_left_current_team"); }
    void TrackTeamsLeaderChange() { TrackEvent("teams_leader_change"); }
    void TrackTeamsChatSystemMessage(const std::string& type) { TrackEvent("teams_chat_system_message", "type", type); }
    void TrackTeamsSendMessage(bool isSuccess)
    {
        TrackEvent("teams_send_message", "state", isSuccess ? "success" : "failed");
    }
    void TrackTeamsHelpRequest(bool isSuccess)
    {
        TrackEvent("teams_help_request", "state", isSuccess ? "success" : "failed");
    }
    void TrackTeamsHelpRequestGetHint(bool isSuccess)
    {
        TrackEvent("teams_help_request_get_hint", "state", isSuccess ? "success" : "failed");
    }
    void TrackTeamsHelpWithARequest() { TrackEvent("teams_help_with_a_request"); }

    // The tournament and the leaderboard. A league is written "03_07".
    void TrackTournamentUserIdProperty(const std::string& userId);
    void TrackCurrentLeagueProperty(const std::string& league) { TrackProperty("current_league", league); }
    void TrackTournamentChangeRoomEvent(const std::string& roomId, const std::string& league);
    void TrackTournamentRoomUsersEvent(int count) { TrackEvent("tournament_room_users", "count", count); }
    void TrackTournamentWeekActivityEvent(const std::string& league, const DateTime& date);
    void TrackTournamentNotificationOpenEvent(const std::string& value)
    {
        TrackEvent("tournament_notification_open", "value", value);
    }
    void TrackTournamentOfflineUseEvent(const std::string& value)
    {
        TrackEvent("tournament_offline_use", "type", value);
    }
    void TrackTournamentLeagueChangeEvent(LeagueChangeType type, const std::string& league);
    void TrackTournamentLeagueChangeDialogEvent(const std::string& leagueFrom, const std::string& leagueTo);
    void TrackTournamentCyclePointsEvent(const std::string& league, int place, int score, int levelId);
    void TrackLeaderboardStartScreenClickEvent(int levelId)
    {
        TrackEvent("leaderboard_start_screen_click", "level_id", levelId);
    }
    void TrackLeaderboardNoConnectDialogOpenEvent() { TrackEvent("leaderboard_no_connect_dialog_open"); }
    void TrackLeaderboardNoDataDialogOpenEvent() { TrackEvent("leaderboard_no_data_dialog_open"); }
    void TrackLeaderboardNoDataDialogSaveClickEvent() { TrackEvent("leaderboard_no_data_dialog_save_click"); }
    void TrackLeaderboardTutorialDialogOpenEvent() { TrackEvent("leaderboard_tutorial_dialog_open"); }
    void TrackLeaderboardSegmentChangeEvent(const std::string& region, const std::string& time);
    void TrackRatingTutorialOpen() { TrackEvent("rating_tutorial_open"); }
    void TrackLeaderboardScreenOpenEvent() { TrackEvent("leaderboard_screen_open"); }

    // The profile, the cloud save and the account.
    void TrackSaveProgressDialogOpenEvent() { TrackEvent("save_progress_dialog_open"); }
    void TrackSaveProgressDialogExitClickEvent() { TrackEvent("save_progress_dialog_exit_click"); }
    void TrackSaveProgressDialogSaveClickEvent() { TrackEvent("save_progress_dialog_save_click"); }
    void TrackSaveProgressConfirmationDialogOpenEvent() { TrackEvent("save_progress_confirmation_dialog_open"); }
    void TrackSaveProgressConfirmationDialogEnableClickEvent()
    {
        TrackEvent("save_progress_confirmation_dialog_enable_click");
    }
    void TrackSaveProgressConfirmationDialogDisableClickEvent()
    {
        TrackEvent("save_progress_confirmation_dialog_disable_click");
    }
    void TrackSaveProgressConfirmationDialogExitClickEvent()
    {
        TrackEvent("save_progress_confirmation_dialog_exit_click");
    }
    void TrackSaveProgressEnabledEvent() { TrackEvent("save_progress_enabled"); }
    void TrackSaveProgressDisabledEvent() { TrackEvent("save_progress_disabled"); }
    void TrackPlayerProfileDisableSaveClickEvent() { TrackEvent("player_profile_disable_save_click"); }
    void TrackSettingsRestoreProgressClickEvent() { TrackEvent("settings_restore_progress_click"); }
    void TrackSettingsSaveProgressClickEvent() { TrackEvent("settings_save_progress_click"); }
    void TrackProgressRestoreEvent(bool isGooglePlay)
    {
        TrackEvent("progress_restore", "type", isGooglePlay ? "google_play" : "firestore");
    }
    void TrackEventProgressRestored();
    void DBG_TrackFailedToGetLevelsPassedCounterEvent() { TrackEvent("failed_to_get_level_passed_counter"); }
    void TrackPlayerProfileEnableSaveClickEvent() { TrackEvent("player_profile_enable_save_click"); }
    void TrackGooglePlayAuthEvent(bool result);
    void TrackPlayerProfileScreenOpen(const std::string& placement)
    {
        TrackEvent("player_profile_screen_open", "placement", placement);
    }
    void TrackAvatarsDialogOpen() { TrackEvent("avatars_dialog_open"); }
    void TrackSelectAvatar(int avatarId) { TrackEvent("select_avatar", "avatar_id", avatarId); }
    void TrackBuyAvatar(int avatarId) { TrackEvent("buy_avatar", "avatar_id", avatarId); }
    void TrackEventAccountDeleteDialogOpen() { TrackEvent("account_delete_dialog_open"); }
    void TrackEventAccountDeleteDialogTextInput() { TrackEvent("account_delete_dialog_text_input"); }
    void TrackEventAccountDeleteDialogClick(bool isActive)
    {
        TrackEvent("account_delete_dialog_click", "type", isActive ? "active" : "blocked");
    }
    void TrackEventAccountDeleteDialogClose(const std::string& buttonType)
    {
        TrackEvent("account_delete_dialog_close", "button_type", buttonType);
    }
    void TrackEventUserAccountDelete() { TrackEvent("user_account_delete"); }

    // The start of the game, the device, and where the player came from. TrackRetention reports certain numbers of days
    // since the first start, each of them once.
    void TrackRetention();
    // Must be called once per run. Keywords and the test mode are reported again after each fetch of the configuration.
    void TrackSystemAnalytics();
    void TrackKVHKeywords();
    void TrackABSegmentEvent(const std::string& segment);
    void TrackKeywordsParameter(const std::string& keywords) { TrackProperty("kvh_keywords", keywords); }
    void TrackKeywords2Parameter(const std::string& keywords) { TrackProperty("kvh_keywords_2", keywords); }
    void TrackKeywords3Parameter(const std::string& keywords) { TrackProperty("kvh_keywords_3", keywords); }
    void TrackTestMode();
    void TrackDefaultProperties();
    void TrackSessionCount();
    void TrackDeviceInfoEvent();
    void TrackNewInstallEvent() { TrackEvent("new_install"); }
    void TrackInstallDate(const std::string& installDate) { TrackProperty("install_date", installDate); }
    void TrackNoGoogleServices(bool isMissing) { TrackProperty("no_google_services", isMissing); }
    void TrackMediaSource(const std::string& value) { TrackProperty("ms_media_source", value); }
    void TrackCampaign(const std::string& value) { TrackProperty("ms_campaign", value); }
    void TrackAgency(const std::string& value) { TrackProperty("ms_agency", value); }
    void TrackMediaSourceReceivedEvent(const std::string& mediaSource);
    void TrackMediaSourceLevel11Event();
    void TrackMediaSourceLevel11ConfigEvent();
    void TrackMediaSourceLevel21Event();
    void TrackInstallId(const std::string& installId) { TrackProperty("install_guid", installId); }
    void TrackAppPause(bool isPause) { TrackEvent(isPause ? "app_pause" : "app_resume"); }
    void TrackPlayerLocalTime();
    void TrackOfflineTimeEvent(int timeSec) { TrackEvent("offline_time", "value", timeSec); }
    void TrackMigrateVersionEvent(int from, int to);
    void TrackExceptionEvent(const std::string& exceptionType, const std::string& exception)
    {
        TrackEvent("app_exception", exceptionType, exception);
    }

    // The configuration and its experiments. Versions are given as text. The status of a fetch is "Success", "Failure"
    // or "Pending"; a success is reported without a reason.
    void TrackRemoteConfigFetched(const std::string& status, const std::string& reason);
    void TrackSyncFirebaseEvent(bool isSuccess, const std::vector<std::string>& parametersList);
    void TrackRemoteConfigsApplyEvent(const Json& documents, std::optional<int> loadTime);
    void TrackPromotionConfigDefault(const std::string& version, const std::string& text);
    void TrackPromotionConfigReceiveVersion(const std::string& version, const std::string& text);
    void TrackPromotionConfigVersionChange(const std::string& version, const std::string& text);
    void TrackPromotionConfigApplied(const std::string& version)
    {
        TrackEvent("_rc_promo_cfg_applied", "version", version);
    }
    void TrackAdMediationConfigStateEvent(bool isSuccess, const std::string& version);
    void TrackSLConfigArrivalDebugEvent() { TrackEvent("sl_config_arrival_debug"); }
    void TrackPromotionConfigKeyUpdated() { TrackEvent("_rc_promo_cfg_key_updated"); }
    void TrackEarlyTestProperty(const std::string& keyword, const std::string& value);
    void TrackEarlyExpAssigned(const std::string& expId, const std::string& keyword, const std::string& variant);
    void TrackEarlyExpSkipped(const std::string& reason) { TrackEvent("early_exp_skipped", "reason", reason); }
    void TrackEarlyExpSkipped(const std::string& reason, const std::string& expId);
    void TrackEarlyExpTimeoutSkip() { TrackEvent("early_exp_timeout_skip"); }
    void TrackEarlyExpConfigUnavailable() { TrackEvent("early_exp_config_unavailable"); }

    // Terms, consent, reminders, ratings and links.
    void TrackTermOfUseOpenDialogEvent() { TrackEvent("dialog_open", "name", "ConsentDailog"); }
    void TrackTermOfUseAcceptEvent() { TrackEvent("terms_use_accept"); }
    void TrackClickUrlTermsOfUseEvent() { TrackEvent("terms_use_click_url", "url_type", "TermsUse"); }
    void TrackClickUrlPrivacyPolicyEvent() { TrackEvent("terms_use_click_url", "url_type", "PrivacyPolicy"); }
    void TrackSettingsCMPClickEvent() { TrackEvent("settings_cmp_click"); }
    void TrackPreATTDialogOpen() { TrackEvent("preATT_dialog_open"); }
    void TrackPreATTDialogClose() { TrackEvent("preATT_dialog_close"); }
    void TrackATTDialogInitializeEvent(const std::string& status)
    {
        TrackEvent("att_dialog_initialize", "status", status);
    }
    void TrackATTConsentUserProperty(const std::string& status) { TrackProperty("att_consent", status); }
    void TrackUserConsentTypeUserProperty(const std::string& consentType)
    {
        TrackProperty("consent_type", consentType);
    }
    void TrackNotificationOpenApp(const std::string& notificationId);
    void TrackNotificationDialogShown(const std::string& notificationId);
    void TrackNotificationRewardGet(const std::string& notificationId);
    void TrackIOSNotificationGranted(bool granted) { TrackProperty("ios_notification_granted", granted); }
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
    void TrackMainScreenBackClickEvent(const std::string& source)
    {
        TrackEvent("main_screen_back_click", "source", source);
    }
    void TrackChangeScreen(RouterElementType type);
    void TrackDialogOpenEvent(const std::string& name) { TrackEvent("dialog_open", "name", name); }
    void TrackLockedButtonClick(UnLockElementType element);
    void TrackAppExitDialogShowEvent(const std::string& source)
    {
        TrackEvent("app_exit_dialog_show", "source", source);
    }
    // An empty button name means that the player has left the game.
    void TrackAppExitDialogActionEvent(const std::string& buttonName);
    void TrackLanguageChange(const std::string& previousLanguage, const std::string& targetLanguage);
    void TrackSoundEnableChange(bool isEnable) { TrackEvent("sound_enable", "isEnable", isEnable ? "True" : "False"); }
    void TrackMusicEnableChange(bool isEnable) { TrackEvent("music_enable", "isEnable", isEnable ? "True" : "False"); }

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
