#include "kit/player/PlayerSettings.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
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

Saved<int> PlayerSettings::RewardedHintsUsed(int levelId)
{
    return {this, "_RewardedHintsUsed" + std::to_string(levelId)};
}

std::vector<FoundWord> PlayerSettings::LastWordsFound() const
{
    return ParseFoundWords(_lastWordsFound.Get());
}

void PlayerSettings::AddLastFoundWord(const std::string& word, bool isExtraWord, int maxCount)
{
    std::vector<FoundWord> words = LastWordsFound();
    words.push_back({word, isExtraWord});
    if (int(words.size()) > maxCount)
        words.erase(words.begin());
    _lastWordsFound = FoundWordsText(words);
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

Saved<int, SavedForm::Protected> PlayerSettings::StoreRewardedShowCount(const std::string& bundleName)
{
    return {this, "_StoreRewardedShowCount_" + bundleName};
}

Saved<GoodsData> PlayerSettings::Goods(const std::string& offerId)
{
    return {this, "_$_" + offerId};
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

void PlayerSettings::SetEnabledEngineLogger(bool value)
{
    _enabledEngineLogger = value;
    Dbg::SetupLoggerEnabled(value);
}

Saved<DateTime> PlayerSettings::DialogLastShowDate(const std::string& dialogId)
{
    return {this, "_DialogLastShowDate_" + dialogId};
}

Saved<DateTime> PlayerSettings::LastATTRequestDate(DateTime utcNow)
{
    const std::string key = "_attRequestDate";
    return {this, key, Saved<DateTime>(this, key).IsStored() ? DateTime() : utcNow};
}

bool PlayerSettings::IsDeepLinkGuidUsed(std::string_view guid) const
{
    const std::vector<std::string> used = Split(UsedDeepLinkGuids.Get(), ";");
    return !guid.empty() &&
           std::ranges::any_of(used, [&](const std::string& other) { return EqualIgnoringCase(other, guid); });
}

void PlayerSettings::AddUsedDeepLinkGuid(std::string_view guid)
{
    const std::string used = UsedDeepLinkGuids;
    UsedDeepLinkGuids = (used.empty() ? "" : used + ";") + std::string(guid);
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
        // The running board belongs to another level.
        if (TotalLevelId.In(locale) != *level)
            BoardState.In(locale) = "";
        TotalLevelId.In(locale) = *level;
    }
}
