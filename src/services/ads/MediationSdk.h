#pragma once

#include "base/events/Event.h"
#include "base/geometry/Color.h"
#include "services/ads/MediationRecords.h"

// Events about all ad units of one format. They may come from any thread. The first value is the unit's id.
struct MediationCallbacks
{
    Event<std::string, MediationAdPtr> OnAdLoaded;
    Event<std::string, MediationErrorPtr> OnAdLoadFailed;
    Event<std::string, MediationAdPtr> OnAdDisplayed;
    Event<std::string, MediationErrorPtr, MediationAdPtr> OnAdDisplayFailed;
    Event<std::string, MediationAdPtr> OnAdHidden;
    Event<std::string, MediationAdPtr> OnAdClicked;
    Event<std::string, MediationAdPtr> OnAdRevenuePaid;
    Event<std::string, MediationReward, MediationAdPtr> OnAdReceivedReward;
    // Passes the advertisement that has expired, and its replacement.
    Event<std::string, MediationAdPtr, MediationAdPtr> OnExpiredAdReloaded;
    Event<std::string, std::string, MediationAdPtr> OnAdReviewCreativeIdGenerated;
};

// The service that finds and shows advertisements. Commands neither fail nor return a result; the callbacks report what
// happens. A build for phones replaces the class behind this interface, and nothing else.
class IMediationSdk
{
public:
    virtual ~IMediationSdk() = default;

    Event<MediationConfigurationPtr> OnSdkInitialized;
    virtual MediationCallbacks& Callbacks(MediationFormat format) = 0;

    // Starts the service for these units only, or for all units if there is no list.
    virtual void InitializeSdk(std::optional<std::vector<std::string>> adUnits) = 0;
    virtual bool IsInitialized() const = 0;
    virtual MediationConfigurationPtr GetSdkConfiguration() const = 0;
    virtual void SetUserId(const std::string& userId) = 0;
    // Sets a parameter for all units, or removes it if there is no value.
    virtual void SetExtraParameter(const std::string& key, std::optional<std::string> value) = 0;
    virtual bool IsMuted() const = 0;
    virtual bool IsTablet() const = 0;
    virtual void ShowMediationDebugger() = 0;

    // The player's own answer to the consent form outranks what the game has set.
    virtual void SetHasUserConsent(bool hasConsent) = 0;
    virtual bool HasUserConsent() const = 0;
    virtual bool IsUserConsentSet() const = 0;
    virtual void SetDoNotSell(bool isForbidden) = 0;
    virtual bool IsDoNotSell() const = 0;

    virtual void LoadAd(MediationFormat format, const std::string& adUnit) = 0;
    virtual void SetAdExtraParameter(
        MediationFormat format, const std::string& adUnit, const std::string& key, const std::string& value) = 0;
    // Stays on the device, for the networks' adapters.
    virtual void SetAdLocalExtraParameter(
        MediationFormat format, const std::string& adUnit, const std::string& key, std::any value) = 0;

    // Only for interstitials and videos.
    virtual bool IsAdReady(MediationFormat format, const std::string& adUnit) const = 0;
    virtual void ShowAd(
        MediationFormat format, const std::string& adUnit, const std::string& placement,
        const std::string& customData) = 0;

    // Creating a banner also starts its first load.
    virtual void CreateBanner(const std::string& adUnit, MediationBannerPosition position) = 0;
    virtual void CreateBanner(const std::string& adUnit, float x, float y) = 0;
    virtual void ShowBanner(const std::string& adUnit) = 0;
    virtual void HideBanner(const std::string& adUnit) = 0;
    virtual void DestroyBanner(const std::string& adUnit) = 0;
    virtual void SetBannerAutoRefresh(const std::string& adUnit, bool isEnabled) = 0;
    virtual void SetBannerPlacement(const std::string& adUnit, const std::string& placement) = 0;
    virtual void SetBannerWidth(const std::string& adUnit, float width) = 0;
    virtual void SetBannerBackgroundColor(const std::string& adUnit, Color color) = 0;
    virtual void SetBannerCustomData(const std::string& adUnit, const std::string& customData) = 0;
    // Whether a banner has something to show, so that it would cover part of the screen.
    virtual bool HasBannerAd() const = 0;
};
