#include "kit/player/PlayerSettings.h"

#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

PlayerSettings::PlayerSettings(Preferences& preferences, const PacksConfig& packs, AppAnalytics& analytics)
    : BasePlayerSettings(preferences),
      _packs(packs),
      _analytics(analytics)
{
}

int PlayerSettings::PackId() const
{
    return _packs.ScoreToLevelInfo(TotalLevelId).PackId;
}

int PlayerSettings::LevelInPackId() const
{
    return _packs.ScoreToLevelInfo(TotalLevelId).LevelInPackId;
}

Saved<bool> PlayerSettings::IsGameElementUnLock(const std::string& key)
{
    return {this, PerLocale{"_IsGameElementUnLock_" + key + "_"}};
}

Saved<bool> PlayerSettings::IsGameElementTutorialShown(const std::string& key)
{
    return {this, PerLocale{"_IsGameElementTutorialShown_" + key + "_"}};
}

Saved<bool> PlayerSettings::IsGameElementTutorialShown(const std::string& key, const std::string& locale)
{
    return {this, "_IsGameElementTutorialShown_" + key + "_" + locale};
}

bool PlayerSettings::TryChangeCoinsCount(int delta, const Json& parameters)
{
    const int64_t count = int64_t(CoinsCount) + delta;
    if (count < 0)
        return false;
    if (delta != 0)
    {
        CoinsCount = int(std::min<int64_t>(count, std::numeric_limits<int>::max()));
        _analytics.TrackCoinsChangeEvent(delta, CoinsCount, parameters);
    }
    return true;
}

void PlayerSettings::SetNoAds(bool value)
{
    _noAds = value;
    _analytics.TrackNoAdsEnabledProperty(value);
}

Saved<int, SaveFormat::Protected> PlayerSettings::StoreRewardedShowCount(const std::string& bundleName)
{
    return {this, "_StoreRewardedShowCount_" + bundleName};
}

Saved<int> PlayerSettings::IAPCount(const std::string& offerId)
{
    return {this, "_IAPCount_" + offerId};
}

void PlayerSettings::IncreaseIAPCount(const std::string& offerId, int delta)
{
    IAPCount(offerId) += delta;
    IAPTotalCount += delta;
}

DateTime PlayerSettings::InstallDateTime() const
{
    return DateTime::UnixEpoch().WithKind(DateKind::None).AddHours(InstallDate);
}

void PlayerSettings::SetupCheatLevel(int levelId, GlobalEventManager& events)
{
    TotalLevelId = levelId;
    BoardState = "";
    events.OnPlayerSettingsRestored(true);
}

GeneralSettingsSnapshot PlayerSettings::GetSnapshot() const
{
    GeneralSettingsSnapshot snapshot;
    for (const std::string_view locale : LocaleNames)
        snapshot.Levels.Add(std::string(locale), TotalLevelId.In(locale));
    snapshot.Coins = CoinsCount;
    snapshot.NoAds = NoAds();
    snapshot.IsWelcomeGiftCollected = IsWelcomeGiftCollected;
    return snapshot;
}

void PlayerSettings::SetSnapshot(const GeneralSettingsSnapshot& snapshot)
{
    CoinsCount = snapshot.Coins;
    SetNoAds(NoAds() || snapshot.NoAds);
    IsWelcomeGiftCollected = snapshot.IsWelcomeGiftCollected;
    for (const std::string_view locale : LocaleNames)
    {
        const int* level = snapshot.Levels.Find(std::string(locale));
        if (!level)
            continue;
        // The saved board belongs to the previous level.
        if (TotalLevelId.In(locale) != *level)
            BoardState.In(locale) = "";
        TotalLevelId.In(locale) = *level;
    }
}
