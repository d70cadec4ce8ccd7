#pragma once

#include "base/tasks/Task.h"
#include "game/analytics/AnalyticsRecord.h"
#include "game/analytics/LevelStateType.h"
#include "game/analytics/WordsMeaningDialogState.h"

#include <optional>

enum class TypeConsentStatus : int;
enum class GameType : int;
enum class SelectWordResult : int;
enum class NavBarMenuElementType : int;
enum class RouterElementType : int;

class LevelInfo;
struct GameInputData;
struct MainLevelFactViewInfo;

// The one entry for everything that the game reports. It can be called at any time, also before Initialize.
class AppAnalytics : public AnalyticsRecord
{
public:
    void Initialize() {}

    // The start of the game.
    void TrackNewInstallEvent();
    void TrackInstallDate(const std::string& installDate);
    void TrackMigrateVersionEvent(int from, int to);
    void TrackRetention() {}
    void TrackSystemAnalytics() {}
    Task<> TrackDeviceInfoEvent();
    void TrackPlayerLocalTime();
    void TrackAppPause(bool isPaused);
    void TrackNoGoogleServices(bool isMissing);
    void TrackGDPRConsentProperty(TypeConsentStatus status);
    void TrackPreATTDialogOpen();
    void TrackPreATTDialogClose();
    void TrackExceptionEvent(const std::string& exceptionType, const std::string& exception);

    // Coins and advertisements.
    void TrackCoinsCountEvent(int count);
    void TrackCoinsCountPerDayEvent(int day, int count);
    // The parameters must name a "source"; BiAnalyticsHelper makes them.
    void TrackCoinsChangeEvent(int delta, int count, const Json& parameters);
    void TrackNoAdsEnabledProperty(bool isEnabled);

    // Screens and dialogs.
    void TrackChangeScreen(RouterElementType type);
    void TrackDialogOpenEvent(const std::string& name);
    void TrackTabBarClickEvent(NavBarMenuElementType tab);
    void TrackTabBarSwipeEvent(NavBarMenuElementType tab);
    void TrackFrameActivateLockedEvent(NavBarMenuElementType tab);
    void TrackMainScreenBackClickEvent(const std::string& source);
    void TrackSoundEnableChange(bool isEnabled);
    void TrackMusicEnableChange(bool isEnabled);
    void TrackLanguageChange(const std::string& previousLocale, const std::string& newLocale);
    void TrackTournamentNotificationOpenEvent(const std::string& value);
    void TrackAquariumsInfoEvent();

    // Configuration. Versions are given as text.
    void TrackAdMediationConfigStateEvent(bool isSuccess, const std::string& version);
    void TrackPromotionConfigDefault(const std::string& version, const std::string& text);
    void TrackPromotionConfigReceiveVersion(const std::string& version, const std::string& text);
    void TrackPromotionConfigVersionChange(const std::string& version, const std::string& text);
    // "Success", "Failure" or "Pending"; the reason counts unless it is a success.
    void TrackRemoteConfigFetched(const std::string& status, const std::string& reason);
    void TrackRemoteConfigsApplyEvent(Json parameters, std::optional<int> loadTime);
    void TrackSyncFirebaseEvent(bool isSuccess, const std::vector<std::string>& keys);
    void TrackSLConfigArrivalDebugEvent();
    void TrackEarlyExpAssigned(const std::string& expId, const std::string& keyword, const std::string& variant);
    void TrackEarlyExpConfigUnavailable();
    void TrackEarlyExpSkipped(const std::string& reason);
    void TrackEarlyExpSkipped(const std::string& reason, const std::string& expId);
    void TrackEarlyExpTimeoutSkip();
    void TrackEarlyTestProperty(const std::string& keyword, const std::string& value);

    // Levels.
    void TrackProgressionStart(int packId, int levelId);
    void TrackProgressionComplete(
        int packId, int levelId, int fullLevelId, int unlockedLevelId, int playingLevelTime, int totalPlayingTime);
    void TrackPackComplete(int packId, int totalPlayingTime);
    void TrackLevelsCountPerDayEvent(int day, int level);
    void TrackLevelInfoLevelState(const std::string& locale, const LevelInfo& level, LevelStateType state);
    void TrackLevelBalanceSystemDisabledEvent(const std::string& locale, int level);
    void TrackRuvuvovodLevel(const std::string& levelId);
    void TrackFinalScreenEvent();
    void TrackRatingProperty(int value);
    void TrackComboCompleteEvent(int) {}

    // Words.
    void TrackSelectWord(
        int levelId, int secondsAfterLastFinding, SelectWordResult type, const std::string& word, GameType gameType,
        bool isFoundAfterHint, int openLetters);
    void TrackGameInput(const GameInputData& data);
    void TrackHintShuffleUse(int levelId);
    void TrackBonusWordsCollectEvent(GameType gameType);
    void TrackClickBonusWordsGameScreenEvent(bool isComplete);
    void TrackClickBonusWordsTakeEvent();
    void TrackDictionaryClick(GameType gameType);
    void TrackLevelInfoOpenDictionary(LevelType levelType, const std::string& locale, int levelId);
    void TrackWordDescriptionClick(const std::string& source, const std::string& word);
    void TrackWordsMeaningDialogState(WordsMeaningDialogState state);
    void TrackFactOpenEvent();
    void TrackFactRating(const MainLevelFactViewInfo& fact, bool isLiked);
};
