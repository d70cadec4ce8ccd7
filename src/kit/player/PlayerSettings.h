#pragma once

#include "kit/goods/GoodsData.h"
#include "kit/player/FoundWords.h"
#include "kit/player/GeneralSettingsSnapshot.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/PlayerInfo.h"
#include "kit/player/Saved.h"

#include <string>
#include <vector>

class AppAnalytics;
class GlobalEventManager;

// The player's coins, main levels, choices and counters.
class PlayerSettings : public BasePlayerSettings
{
public:
    PlayerSettings(Preferences& preferences, const PacksConfig& packs, AppAnalytics& analytics);

    // The main level that the player has reached, counted from 0.
    Saved<int, SavedForm::Level> TotalLevelId{this, PerLocale{"_l_TotalLevelId_"}};
    int PackId() const;
    int LevelInPackId() const;

    // The running main level.
    Saved<std::string> BoardState{this, PerLocale{"_BoardState"}};
    Saved<bool, SavedForm::ExactFlag> IsLevelOpened{this, PerLocale{"_isLevelOpened"}};
    Saved<int> PlayingLevelTime{this, PerLocale{"_PlayingLevelTime"}};
    Saved<int> RewardedHintsUsed(int levelId);

    // Words of the last levels, the oldest first.
    std::vector<FoundWord> LastWordsFound() const;
    // Forgets the oldest word when there are more than maxCount.
    void AddLastFoundWord(const std::string& word, bool isExtraWord, int maxCount);

    Saved<int> CountOfBonusWordsWins{this, PerLocale{"_CountOfBonusWordsWins"}};
    Saved<int> CurrentBonusWordsProgreess{this, PerLocale{"_CurrentBonusWordsProgreess"}};

    // What has been unlocked or explained. The key is the name of the element.
    Saved<bool> IsGameElementUnLock(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key, const std::string& locale);
    Saved<bool> IsInfinityLevelsInfoDialogShown{this, "_IsInfinityLevelsInfoDialogShown"};
    Saved<bool, SavedForm::ExactFlag> IsFreeGiftShopDialogTutorialShown{this, "_IsFreeGiftShopDialogTutorialShown"};
    Saved<bool, SavedForm::ExactFlag> IsFakeContestTutorialShown{this, "_IsFakeContestTutorialShown"};
    Saved<bool> IsQuestAlreadyCompleted{this, "_IsQuestAlreadyCompletePropertyName"};
    Saved<bool, SavedForm::ExactFlag> IsRatingAlreadyPressed{this, "_IsRatingAlreadyPressed"};

    // Features spend and grant coins with TryChangeCoinsCount; only a restore writes the balance itself.
    Saved<int, SavedForm::Protected> CoinsCount{this, "_CoinsAmount"};
    // False and no change when the player has too few coins. BiAnalyticsHelper makes the parameters.
    bool TryChangeCoinsCount(int delta, const Json& parameters);

    Saved<int, SavedForm::Protected> EnergyCount{this, "_EnergyCount"};
    Saved<DateTime> EnergyLastSavedUpdateTime{this, "_EnergyLastSavedUpdateTime"};

    bool NoAds() const { return _noAds; }
    void SetNoAds(bool value);

    Saved<int, SavedForm::Protected> StoreRewardedShowCount(const std::string& bundleName);
    // What a running purchase still owes the player; deleted when it was handed over.
    Saved<GoodsData> Goods(const std::string& offerId);
    // Purchases of one offer and of all.
    Saved<int> IAPCount(const std::string& offerId);
    Saved<int> IAPTotalCount{this, "_IAPTotalCount"};
    void IncreaseIAPCount(const std::string& offerId, int delta);
    // The offer can be bought again; the count of all stays.
    void ResetIAPCount(const std::string& offerId) { IAPCount(offerId) = 0; }
    Saved<int> SpendTotalUsd{this, "_SpendTotalUsd"};
    Saved<double> RevenueTotal{this, "_RevenueTotal"};
    Saved<bool> IsWelcomeGiftCollected{this, "_IsWelcomeGiftCollected"};
    Saved<bool> IsRewardedHintUsed{this, "_IsRewardedHintUsed"};
    Saved<int> LastDayOfWeekShopGiftCollected{this, "_LastDayShopGiftCollectedPropertyName", -1};
    // Developer tools let the next purchase fail with it. It is never saved.
    bool IsFailNextPurchase = false;

    // The packed version that wrote the saved data.
    Saved<int> ApplicationVersion{this, "_ApplicationVersion"};
    Saved<int> ApplicationOpensCount{this, "_ApplicationOpensCount"};
    // Hours since 1970.
    Saved<int> InstallDate{this, "_InstallDate", -1};
    DateTime InstallDateTime() const;
    Saved<DateTime> LastSessionDate{this, "_LastSessionDate"};
    Saved<DateTime> LastSessionDateUtc{this, "_LastSessionDateUtc"};
    Saved<int> TodayStartSessionCount{this, "_TodayStartSessionCount", -1};
    Saved<int> TodayCompleteLevels{this, "_TodayCompleteLevels"};
    Saved<int> LaunchDaysCount{this, "_LaunchDaysCount"};
    // In seconds.
    Saved<float> TotalPlayingTime{this, "_TotalPlayingTime"};

    // The start of the game replaces an absent name by the language of the device.
    Saved<std::string> LocaleName{this, "_LocaleName", "en"};
    Saved<bool> IsSoundMuted{this, "_IsSoundMuted"};
    Saved<bool> IsMusicMuted{this, "_IsMusicMuted"};
    // Whether the game writes its log.
    bool EnabledEngineLogger() const { return _enabledEngineLogger; }
    void SetEnabledEngineLogger(bool value);
    Saved<bool> IsSyncPlayerSetting{this, "_IsSyncPlayerSetting", true};
    Saved<bool> IsDeviceIdTrack{this, "_IsDeviceIdTrack"};
    Saved<DateTime> DialogLastShowDate(const std::string& dialogId);

    Saved<std::string> LastCommonLevelsDatabaseUrlId{this, "_LastCommonLevelsDatabaseUrlId", "2000-01-01"};
    Saved<std::string> LastCrosswordLevelsDatabaseUrlId{this, "_LastCrosswordLevelsDatabaseUrlId", "2000-01-01"};

    // Which advertisement brought the player.
    Saved<std::string> MediaSource{this, "_MediaSource"};
    Saved<std::string> Campaign{this, "_Campaign"};
    Saved<std::string> Agency{this, "_Agency"};
    Saved<std::string> SavedAfConversionData{this, "_SavedAfConversionData"};
    Saved<std::string> SavedAfMediaSource{this, "_SavedAfMediaSource"};

    Saved<bool> IsFirestoreProgressCopy{this, "_IsFirestoreProgressCopy"};
    // When the account's copy was saved that holds all of this game. Absent while something here waits to be saved.
    Saved<DateTime> CloudCopyTime{this, "_CloudCopyTime"};
    Saved<bool> FirestoreProgressSaveStatus{this, "_FirestoreProgressSaveStatus"};
    Saved<bool> IsFirestoreProgressRestored{this, "_IsFirestoreProgressRestored"};
    Saved<std::string> SessionCode{this, "_scode"};
    bool IsAuthorized() const { return !SessionCode.Get().empty(); }

    // Links that have brought their gift. They are told apart by their GUIDs.
    Saved<std::string> UsedDeepLinkGuids{this, "_UsedDeepLinkGuids"};
    bool IsDeepLinkGuidUsed(std::string_view guid) const;
    void AddUsedDeepLinkGuid(std::string_view guid);

    // The question for a rating that leads to the shop's page. Without a date it may come at once.
    Saved<bool> IsRateAppShown{this, "_IsRateAppShownProperty"};
    Saved<DateTime> DelayRateAppDateTime(DateTime utcNow)
    {
        return {this, "_DelayRateAppProperty", utcNow.AddDays(-1)};
    }

    // Players of earlier versions have these. Nothing reads them today; their keys stay taken.
    Saved<bool> IsRateAppRated{this, "_IsRateAppRatedProperty"};
    Saved<bool> IsPrivacyPolicyApply{this, "_IsPrivacyPolicyApply"};
    Saved<bool> IsMigrateToCoinsDialogShown{this, "_MigrateToCoinsDialogShown"};
    Saved<bool> IsExtraWordsTutorialShown{this, "_IsExtraWordsTutorialShown"};
    Saved<bool> IsBingoTutorialShown{this, "_IsBingoTutorialShown"};
    Saved<bool> IsJoinedVkGroup{this, "_IsJoinedVkGroup"};
    Saved<bool> IsJoinedVkGamesGroup{this, "_IsJoinedVkGamesGroup"};
    Saved<bool> IsReceiveSocialLoginBonus{this, "_IsReceiveSocialLoginBonus"};
    Saved<bool> IsReceiveSocialInviteFriendsBonus{this, "IsReceiveSocialInviteFriendsBonus"};
    Saved<DateTime> LastBotsSimulationDate(DateTime now) { return {this, "_LastBotsSimulationDate", now}; }
    Saved<DateTime> LastSocialMessagePostDate{this, "_LastSocialMessagePostDate"};
    Saved<DateTime> LastATTRequestDate(DateTime utcNow);
    Saved<std::vector<PlayerInfo>, PlayerInfoForm> FriendsInfoList{this, "_FriendsInfo"};

    // Developer tools jump to another level with it.
    void SetupCheatLevel(int levelId, GlobalEventManager& events);

    GeneralSettingsSnapshot GetSnapshot() const;
    // A purchase of "no ads" survives a restore.
    void SetSnapshot(const GeneralSettingsSnapshot& snapshot);

private:
    const PacksConfig& _packs;
    AppAnalytics& _analytics;
    Saved<bool> _enabledEngineLogger{this, "_EnabledEngineLogger"};
    Saved<bool> _noAds{this, "_NoAds"};
    Saved<std::string> _lastWordsFound{this, PerLocale{"_LastWordsFoundPropertyName"}};
};
