#pragma once

#include "kit/player/Saved.h"

#include <optional>

enum class RewardEventType : int;

// The counters that travel with the cloud save.
struct AnalyticsSettingsSnapshot
{
    int SessionsCount = 0;
    int BannerShownCount = 0;
    int InterstitialShownCount = 0;
    int RewardedVideoFinishedCount = 0;

    void Fields(Archive& a)
    {
        a("SessionsCount", SessionsCount);
        a("BannerShownCount", BannerShownCount);
        a("InterstitialShownCount", InterstitialShownCount);
        a("RewardedVideoFinishedCount", RewardedVideoFinishedCount);
    }
};

// What analytics remember about the player.
class AnalyticsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // How often something happened, and the last milestone that was reported for it.
    Saved<int> SessionsCount{this, "_AnalyticsSessionCount"};
    Saved<int> LastSessionsCount{this, "_AnalyticsLastSessionsCount"};
    Saved<int> BannerShownCount{this, "_AnalyticsBannerShownCount"};
    Saved<int> LastBannerShownCount{this, "_AnalyticsLastBannerShownCount"};
    Saved<int> InterstitialShownCount{this, "_AnalyticsInterstitialShownCount"};
    Saved<int> LastInterstitialShownCount{this, "_AnalyticsLastInterstitialShownCount"};
    Saved<int> RewardedVideoFinishedCount{this, "_AnalyticsRewardedVideoFinishedCount"};
    Saved<int> LastRewardedVideoFinishedCount{this, "_AnalyticsLastRewardedVideoFinishedCount"};

    // These increase the count by one and return the milestone to report, if a new one was reached.
    std::optional<int> CountSession();
    std::optional<int> CountBanner();
    std::optional<int> CountInterstitial();
    std::optional<int> CountRewardedVideo();

    // The keywords that were reported last.
    Saved<std::string> AnalyticsKeywords{this, "_AnalyticsKeywords"};
    Saved<std::string> AnalyticsKeywords2{this, "_AnalyticsKeywords2"};
    Saved<std::string> AnalyticsKeywords3{this, "_AnalyticsKeywords3"};

    // From the next start on every report is written to the log.
    Saved<bool> IsLogAnalytics{this, "_AnalyticsLogAnalytics"};

    Saved<DateTime> FirstOpenDate{this, "_FirstOpenDate"};
    Saved<bool> IsRetentionLogged(int day) { return {this, "_IsRetentionLogged" + std::to_string(day)}; }
    // How often the reward calendar has started an event of this type.
    Saved<int> MechanicEventActivateCount(RewardEventType type);

    // The messaging token of this device, and whether the attribution service has received it.
    std::string FirebaseCMToken() const;
    void SetFirebaseCMToken(const std::string& token);
    Saved<bool> InitAppsflyerUninstallValue{this, "_InitAppsflyerUninstallKey"};

    // Which advertisement brought the player.
    Saved<std::string> MediaSource{this, "_MediaSource"};
    Saved<std::string> Campaign{this, "_Campaign"};
    Saved<std::string> Agency{this, "_Agency"};
    Saved<std::string> SavedAfConversionData{this, "_SavedAfConversionData"};
    Saved<std::string> SavedAfMediaSource{this, "_SavedAfMediaSource"};
    Saved<bool> IsDeviceIdTrack{this, "_IsDeviceIdTrack"};

    // What the player has paid, in cents, and what advertisements have earned, in dollars.
    Saved<int> SpendTotalUsd{this, "_SpendTotalUsd"};
    Saved<double> RevenueTotal{this, "_RevenueTotal"};

    AnalyticsSettingsSnapshot GetSnapshot() const;
    // Changes the counts only. The milestones that this device has already reported stay the same.
    void SetSnapshot(const AnalyticsSettingsSnapshot& snapshot);

    // The counters as text, in the format of earlier versions.
    std::string StoreState() const;
    void RestoreState(const std::string& text);

private:
    Saved<std::string> _firebaseCMToken{this, "_FirebaseCMToken"};
};
