#pragma once

#include "ads/AdFormat.h"
#include "base/events/Event.h"
#include "base/tasks/Task.h"

#include <memory>
#include <string>

class AdQuality;
class Container;
class IAdController;
class IAdExtraData;
class IBannerAdProvider;
class IFullscreenAdProvider;
class IPlaceholderView;
class TypedEventStream;

// Starts the ad library on top of the mediation and owns it for the whole run. Features go through AdsController.
class Advertise : public Object
{
public:
    // Setup looks up everything else it needs in the container.
    Advertise(IAdExtraData& extraData, Container& services);
    ~Advertise() override;

    // Called once. The task ends when the library has started or has given up.
    Task<> Setup();
    bool IsInitialized() const { return _isInitialized; }
    // Raised when the library has finished starting, with whether it succeeded.
    Event<bool> OnInitialize;

    // All of them are null before the set-up.
    IAdController* Controller() const;
    AdQuality* AdsQualityService() const;
    TypedEventStream* EventBus() const;
    IBannerAdProvider* Banner() const;
    IFullscreenAdProvider* Interstitial() const;
    IFullscreenAdProvider* Rewarded() const;

    // AdPlaceholderView calls this when the main scene is created, before or after Setup.
    void SetPlaceholderView(IPlaceholderView& view);

    // What advertisers may know about the running level.
    void SetExtraData(const std::string& key, const std::string& value);
    void RemoveExtraData(const std::string& key);
    void CleanLevelExtraData();

    // While the robot plays: as if the player had bought "no ads". It is never saved or reported.
    bool IsNoAdsOverridden = false;
    // For developers: whether the game ignores the end of an advertisement of this format, and the reward of a video.
    bool GetIsIgnoreResultCallback(AdFormat format) const;
    void SetIsIgnoreResultCallback(AdFormat format, bool isIgnored);

private:
    struct Library;

    void CreateController();
    void SetupAdsQualityService();
    void OnInitialized(bool isSuccess);
    void UpdateUserConsent();

    IAdExtraData& _extraData;
    Container& _services;
    std::unique_ptr<Library> _library;
    Ref<IPlaceholderView> _placeholderView;
    bool _isInitialized = false;
};
