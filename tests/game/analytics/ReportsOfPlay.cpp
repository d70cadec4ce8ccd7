#include "game/analytics/EveryReport.h"

#include "ads/AdFormat.h"
#include "base/dates/DateTime.h"
#include "base/json/Json.h"
#include "game/advertising/ActivitiesDialogActivityType.h"
#include "game/advertising/AdPlacements.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/GameInputData.h"
#include "game/analytics/LevelStateType.h"
#include "game/analytics/PurchaseReport.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "game/analytics/skill/SegmentationRemoteConfig.h"
#include "game/analytics/SkillSegmentType.h"
#include "game/analytics/WordsMeaningDialogState.h"
#include "game/aquarium/AquariumId.h"
#include "game/aquarium/AquariumInfoDialogType.h"
#include "game/consent/StatusConsentAccept.h"
#include "game/consent/TypeConsentStatus.h"
#include "game/daily/DailyLevelOpenState.h"
#include "game/daily/DailyMechanicType.h"
#include "game/dive/DepthSecretsFinalScreenButtonState.h"
#include "game/dive/DepthSecretsStartButtonViewState.h"
#include "game/hints/HintPaymentType.h"
#include "game/levels/GameType.h"
#include "game/levels/HintType.h"
#include "game/placements/DialogPlacementType.h"
#include "game/play/facts/MainLevelFactsList.h"
#include "game/play/judging/SelectWordResult.h"
#include "game/quests/QuestData.h"
#include "game/quests/QuestType.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "game/rewards/balance/ResourceBalanceMechanicType.h"
#include "game/rewards/road/RoadRewardType.h"
#include "game/rewards/roulette/SpinType.h"
#include "game/screens/RouterElementType.h"
#include "game/store/offers/GiftType.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/goods/ItemType.h"
#include "kit/goods/RewardEventType.h"
#include "kit/goods/StoreProductType.h"
#include "services/store/StoreFailureReason.h"

void MakeReportsOfPlay(AppAnalytics& analytics, const LevelInfo& level, const WithServices& withServices)
{
    const Json source = Json::Parse(R"({"source":"gift","source_type":"Meta","monetization_type":"Free"})");
    const PurchaseReport purchase{"wp_sale", StoreProductType::Sale, "4.02", "EUR", 4.99f};

    analytics.TrackProgressionStart(1, 2);
    withServices([&] { analytics.TrackProgressionComplete(1, 2, 3, 4, 5, 6); });
    analytics.TrackLevelCompletedEvent(1);
    analytics.TrackPackComplete(1, 2);
    analytics.TrackRatingProperty(1);
    analytics.TrackComboCompleteEvent(1);
    analytics.TrackSelectWord(1, 2, SelectWordResult::Found, "words", GameType::Crossword, true, 7);
    analytics.TrackFinalScreenEvent();
    analytics.TrackGameInput({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 0.25f, 1.5f, 2.5f, 3.5f});
    analytics.TrackLevelInfoLevelState("de", level, LevelStateType::Reopen);
    analytics.TrackLevelInfoUseHint(LevelType::DailyLevel, "de", 3, HintType::Hint3);
    analytics.TrackLevelInfoUseRewardedHint(LevelType::DailyLevel, "de", 3);
    analytics.TrackLevelInfoOpenDictionary(LevelType::DailyLevel, "de", 3);
    analytics.TrackLevelInfoUseSlotMachine(LevelType::DailyLevel, "de", 3);

    analytics.TrackQuestScreenOpenEvent();
    analytics.TrackQuestTutorialShowEvent(true);
    analytics.TrackQuestCompleteEvent({"quest", QuestType::Social}, 2);
    analytics.TrackQuestCompleteEvent({"quest", QuestType::Social}, true);
    analytics.TrackQuestDailyCompleteProperty();
    analytics.TrackQuestWeeklyCompleteProperty();
    analytics.TrackDailyQuestUnlockEvent();
    analytics.TrackWeeklyQuestCompleted(1);
    analytics.TrackWeeklyAllQuestCompleted();

    analytics.TrackSkillSegmentAssignedEvent({{{4, 8, 1}, 30.5f}}, 2.5f, SkillSegmentType::Middle, 4, "de");
    analytics.TrackSkillSegmentSkipEven();
    analytics.TrackSkillSegmentProperty(SkillSegmentType::Middle);
    analytics.TrackLevelBalanceSystemDisabledEvent("de", 2);

    analytics.TrackClickHintWithoutMoney(HintType::Hint3, 2);
    analytics.TrackClickHint(1, HintType::Hint3, 3);
    analytics.TrackClickHint(GameType::Crossword, HintType::Hint3, true);
    analytics.TrackTotalHintUsePropertyCounter(HintType::Hint3);
    analytics.TrackHintShuffleUse(1);
    analytics.TrackHintAccumulation("place");
    analytics.TrackHintCursorMechanicTimeAppear();
    analytics.TrackHintCursorMechanicInputAppear();
    analytics.TrackEventRewardedHintTutorialShown();
    analytics.TrackEventRewardedHintTutorialOpen();
    analytics.TrackEventRewardedHintTutorialExit();
    analytics.TrackEventRewardedHintTutorialGetHint();
    analytics.TrackEventHintClickRVCell(1, "de", 3, 4);
    analytics.TrackEventHintUseRVCell(1, "de", 3, {"a", "b"});
    analytics.TrackEventHintUseRVCellPerLevel(1);
    analytics.TrackClickHintStorage("placeValue");
    analytics.TrackHintStorageScreenOpen();
    analytics.TrackClickHintStorageScreen();
    analytics.TrackBonusWordsCollectEvent(GameType::Crossword);
    analytics.TrackClickBonusWordsGameScreenEvent(true);
    analytics.TrackClickBonusWordsTakeEvent();
    analytics.TrackClickBonusWordsRewardTakeEvent();
    analytics.TrackDictionaryClick(GameType::Crossword);
    analytics.TrackWordDescriptionClick("source", "word");
    analytics.TrackWordsMeaningDialogState(WordsMeaningDialogState::NoDefinition);
    analytics.TrackFactOpenEvent();
    analytics.TrackFactRating({.LevelId = 2, .PackId = 1}, true);

    analytics.TrackBannerShown();
    analytics.TrackBannerClick();
    analytics.TrackInterstitialShown();
    analytics.TrackInterstitialShown({{"key", "value"}});
    analytics.TrackInterstitialClick();
    analytics.TrackRewardedVideoClickEvent(RewardedPlacements::Roulette);
    analytics.TrackRewardVideoClickNotAvailableEvent(RewardedPlacements::Roulette);
    analytics.TrackRewardVideoClickNoInternetEvent(RewardedPlacements::Roulette);
    analytics.TrackRewardedVideoFinished(RewardedPlacements::Roulette);
    analytics.TrackIntestitialInsteadOfRewardedFinished(RewardedPlacements::Roulette);
    withServices([&] { analytics.TrackAdRevenue(AdFormat::Reward, "networkName", "adUnitId", "adFormat", 5.5); });
    analytics.TrackRevenueEvent(1.5);
    analytics.TrackAdWaterfallResponse("adType", 200, true);
    analytics.UpdateWaterfallLatencyCache("adType", 200);
    analytics.TrackAdPlaceholderStart("adType");
    analytics.TrackAdPlaceholderFinish("adType", true);
    analytics.TrackRewardedLoadingFailAfterShowEvent("network");
    analytics.TrackNoAdsEnabledProperty(true);
    analytics.TrackGDPRConsentProperty(TypeConsentStatus::Obtained);
    analytics.TrackApplovinSetConsentProperty(StatusConsentAccept::NotSet);
    analytics.TrackAdInitialized({{"key", "value"}});
    analytics.TrackAdValidated({{"key", "value"}});
    analytics.TrackLastCreativeInfo({{"key", "value"}});

    analytics.TrackCoinResourceSource(1, "itemType", "itemId");
    analytics.TrackCoinResourceSink(1, "itemType", "itemId");
    analytics.TrackCoinsCountEvent(1);
    analytics.TrackCoinsChangeEvent(1, 2, source);
    analytics.TrackUserCoinsCountProperty(1);
    analytics.TrackItemsChangeEvent(ItemType::FreeSpin, 2, source);
    analytics.TrackToatalHint4UseProperty(1);
    analytics.TrackToatalFreeSpinUseProperty(1);
    analytics.TrackCoinsCountPerDayEvent(1, 2);
    analytics.TrackLevelsCountPerDayEvent(1, 2);
    analytics.TrackNoCoinsDialogShowEvent("type");
    analytics.TrackNoCoinsDialogRVFinishedEvent("type");
    analytics.TrackResourceBalanceUpdateData({SkillSegmentType::Fast, 1.1f, 2, 3, 4});
    analytics.TrackResourceBalanceRewardApplied(
        {SkillSegmentType::Fast, ResourceBalanceMechanicType::BonusWordsInApp, 1, 2, 3, 4, 5, 6});
    analytics.TrackResourceBalanceDisable({SkillSegmentType::Fast});

    analytics.TrackStoreOpen(GameType::Crossword, "biAnalyticsPlacement", "biWithElements");
    analytics.TrackBuyProduct("itemId");
    analytics.TrackBuySaleProduct("itemId");
    analytics.TrackBuyProductFailed(StoreFailureReason::PaymentDeclined);
    withServices([&] { analytics.TrackIAP(purchase, "purchasePlace"); });
    analytics.TrackIAPCoins("consoleId", 2);
    analytics.TrackXsollaId("xsollaId");
    withServices([&] { analytics.TrackXsollaPurchase(1.5, "currency"); });
    analytics.TrackShopMaximizeButtonClick(true);
    analytics.TrackShopGiftTutorialOpen();
    analytics.TrackShopGiftClick(GiftType::Shell);
    analytics.TrackOfferScreenOpenEvent("offerId", DialogPlacementType::FinalScreen);
    analytics.TrackOfferScreenCloseEvent("offerId", DialogPlacementType::FinalScreen);
    analytics.TrackOfferUsedEvent("offerId", DialogPlacementType::FinalScreen, true);
    analytics.TrackShopActivitiesBlockClick(
        CurrencyMonetizationType::Rewarded, RouterElementType::GameLevel, ContainerItemType::Hint_1, 4);
    analytics.TrackShopActivitiesSlotState(1);

    analytics.TrackAquariumTutorialDialogEvent(AquariumInfoDialogType::NoShells);
    analytics.TrackAquariumClickItemsStoreEvent();
    analytics.TrackAquariumsStarsCollectedEvent();
    analytics.TrackAquariumsItemBoughtEvent(AquariumId::PirateBay, "itemId");
    analytics.TrackAquariumsInfoEvent();
    analytics.TrackAquariumScreen();
    analytics.TrackAquariumClick(AquariumId::PirateBay);
    analytics.TrackAquariumAllAquariumsChangeClickEvent(AquariumId::PirateBay);
    analytics.TrackAquariumChangeClickEvent(true, false);
    analytics.TrackAquariumChestProgress(1);
    analytics.TrackAquariumCompleteScreenClickEvent(AquariumId::PirateBay);
    analytics.TrackAquariumShellsCount(1);
    analytics.TrackAquariumStarsCount(1);

    analytics.TrackCalendarRewardScreenOpenEvent();
    analytics.TrackCalendarRewardScreenCloseEvent();
    analytics.TrackCalendarRewardScreenClickExitEvent();
    analytics.TrackCalendarRewardScreenTakeEvent("placement");
    analytics.TrackCalendarRewardCollectedEvent(1);
    analytics.TrackCalendarRewardInterruptEvent(1);
    analytics.TrackCalendarRewardMechanicEventActiveEvent(RewardEventType::StarDay);
    analytics.TrackCalendarProgressbarRewardCollectedEvent(1);
    analytics.TrackCalendarProgressbarRewardAllCollectedEvent();
    analytics.TrackEventWelcomeGiftOpen();
    analytics.TrackEventWelcomeGiftGetReward();
    analytics.TrackActivityDialogOpen(DialogPlacementType::FinalScreen);
    analytics.TrackActivityDialogClick(ActivitiesDialogActivityType::Roulette);
    analytics.TrackActivityDialogClose();

    analytics.TrackRewardChestWindowOpenEvent("chestId");
    analytics.TrackRewardChestContinueClickEvent("chestId");
    analytics.TrackRewardChestConfirmWindowOpenEvent("chestId");
    analytics.TrackRewardChestConfirmWindowRewardedContinueClickEvent("chestId");
    analytics.TrackRewardChestRewardedGetClickEvent(true, "chestId");
    analytics.TrackRewardChestConfirmWindowRewardedGetClickEvent(true, "chestId");
    analytics.TrackRewardChestVideoFinishedEvent("placement");
    analytics.TrackRewardChestLevelPackRewardGetEvent("placement");
    analytics.TrackRewardChestTutorialOpen();
    analytics.TrackRewardRoadAutoOpenEvent();
    analytics.TrackRewardRoadManuallyOpenEvent();
    analytics.TrackRewardRoadClickExitButtonEvent();
    analytics.TrackRewardRoadGetRewardEvent(1, RoadRewardType::InApp, ContainerItemType::Hint_1, 4);
    analytics.TrackRewardRoadUseAfterEvent(true);
    analytics.TrackOpenRouletteMainScreen();
    analytics.TrackClickRouletteExitButton();
    analytics.TrackClickRouletteSpin(SpinType::Storable);
    analytics.TrackGetRouletteReward(ContainerItemType::Hint_1, 2);
    analytics.TrackOpenRouletteChanceDialog();
    analytics.TrackMoneyBoxDialogOpenEvent("source", 2);
    analytics.TrackMoneyBoxInfoClick();
    analytics.TrackMoneyBoxBuy(1, 2, 3);
    analytics.TrackOpenMoneyBox(1, 2.5, 3);
    analytics.TrackMoneyBoxTierIncrease(1);

    analytics.TrackRuvuvovodOpenScreen("eventName", RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackRuvuvovodTutorialOpen(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackClickRuvuvovodTutorialScreen();
    analytics.TrackClickExitRuvuvovodTutorialScreen();
    analytics.TrackRuvuvovodGameScreen(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackRuvuvovodVictoryScreenOpen(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackRuvuvovodCollectionsDialogOpen(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackRuvuvovodCollectionUpdateDialogOpenEvent(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackClickRuvuvovodCollectionResetScreen();
    analytics.TrackRuvuvovodAllCollectionCompleteDialogOpen(RuvuvovodOpenPlace::CollectableItem);
    analytics.TrackMonthlyCollectionsScreenOpen(RuvuvovodOpenPlace::CollectableItem, true, false);
    analytics.TrackClickRuvuvovodCollectScreen(DailyLevelOpenState::Coins);
    analytics.TrackClickRuvuvovodCollectionButton(true, false);
    analytics.TrackClickRuvuvovodCollectionScreen(true, false);
    analytics.TrackClickRuvuvovodStartScreen(true, false);
    analytics.TrackRuvuvovodLevel("levelId");
    analytics.TrackRuvuvovodLevelFishCollect();
    analytics.TrackRuvuvovodStarCollect();
    analytics.TrackRuvuvovodLevelHintUsed(HintType::Hint3);
    analytics.TrackRuvuvovodLevelComplete(1, 2, 3, DateTime(2026, 2, 28), DailyLevelOpenState::Coins);
    analytics.TrackRuvuvovodLevelFishCollect(1);
    analytics.TrackRuvuvovodLevelStarsCollect(1);
    analytics.TrackRuvuvovodTotalStarsCollected(1);
    analytics.TrackRuvuvovodLevelComplete(DateTime(2026, 2, 28), DailyLevelOpenState::Coins);
    analytics.TrackRuvuvovodCurrentMonthItemCollected("collectionId", "itemId");
    analytics.TrackRuvuvovodCollectedCollection("collectionId");
    analytics.RuvuvovodChestOpen(true, DateTime(2026, 2, 28), 3);
    analytics.TrackDailyMechanicEventActivationProperty(DailyMechanicType::StarDay);
    analytics.TrackDailyMechanicTutorialOpenEvent(DailyMechanicType::StarDay, 2);
    analytics.TrackDailyMechanicClickMenuViewEvent(DailyMechanicType::StarDay);
    analytics.TrackDailyMechanicElementsCollectEvent(DailyMechanicType::StarDay, 2);
    analytics.TracDailyMechanicStarDayUseEvent(HintPaymentType::Purchase, 2);
    analytics.TrackSeaStarUseEvent(true);

    analytics.TrackDepthSecretsNewModeDialogOpen();
    analytics.TrackDepthSecretsNewModeDialogClose("closeBy");
    analytics.TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState::EnergyRestoring);
    analytics.TrackDepthSecretsLevelScreenOpen("placement");
    analytics.TrackDepthSecretsLevelScreenPlay(1);
    analytics.TrackDepthSecretsGameScreenOpenEvent();
    analytics.TrackDepthSecretsLevelScreenBackClick();
    analytics.TrackDepthSecretsProgression(1);
    analytics.TrackDepthSecretsCompleteLevel(1);
    analytics.TrackDepthSecretsCompletePack(1);
    analytics.TrackDepthSecretsFinalScreenOpen();
    analytics.TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState::PackComplete);
    analytics.TrackDepthSecretsEndLevelDialogOpen();
    analytics.TrackCrosswordNoEnergy();
    analytics.TrackCrosswordEnergyRestoreDialogOpen();
    analytics.TrackCrosswordEnergyRestoreDialogExitClick();
    analytics.TrackCrosswordEnergyRestoreDialogCoinRestoreClick();
    analytics.TrackCrosswordEnergyRestoreDialogAdsRestoreClick();
    analytics.TrackCrosswordFactOpenEvent();
    analytics.TrackCrosswordFactRating(1, true);
    analytics.TrackDepthSecretsStartScreenTutorialOpen();
}
