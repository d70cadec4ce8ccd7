#pragma once

#include "ads/mediation/LoadFailedDeduplicator.h"
#include "services/ads/MediationSdk.h"

#include <set>

class Clocks;
class MainThreadQueue;

// The names of callbacks to suppress, so that developers can test what happens when one never arrives.
class MaxCallbacksIgnoreService
{
public:
    void DisableCallback(const std::string& name) { _disabled.insert(name); }
    void EnableCallback(const std::string& name) { _disabled.erase(name); }
    bool IsIgnored(const std::string& name) const { return _disabled.contains(name); }

private:
    std::set<std::string> _disabled;
};

// Listens to callbacks of the mediation service and raises each again on the main thread, always before the next
// updates and never inside the original call. Callbacks already queued are delivered even after Dispose.
class MaxCallbackHandler : public Object, public std::enable_shared_from_this<MaxCallbackHandler>
{
public:
    explicit MaxCallbackHandler(MainThreadQueue& queue) : _queue(queue) {}

    MaxCallbacksIgnoreService IgnoreService;

    // Stops listening.
    virtual void Dispose() = 0;

protected:
    // Notifies whoever is listening at the time of delivery. An exception in one listener does not affect the others.
    template <class... Values>
    void FireAction(const char* name, Event<Values...>& event, const std::type_identity_t<Values>&... values)
    {
        Post(
            name,
            [&event, values...]
            {
                for (const auto& listener : Event<Values...>(event).TakeAll())
                    CallSilently([&] { listener(values...); });
            });
    }

private:
    void Post(const char* name, std::function<void()> delivery);
    static void CallSilently(const std::function<void()>& call);

    MainThreadQueue& _queue;
};

class MaxCallbacksRoot : public MaxCallbackHandler
{
public:
    MaxCallbacksRoot(IMediationSdk& sdk, MainThreadQueue& queue);

    Event<MediationConfigurationPtr> AdInitialized;

    void Dispose() override;

private:
    IMediationSdk& _sdk;
};

// The callbacks of all ad units of one format. The first value is the ad unit. Some formats never raise some of these.
class MaxFormatCallbacks : public MaxCallbackHandler
{
public:
    MaxFormatCallbacks(IMediationSdk& sdk, MediationFormat format, MainThreadQueue& queue, const Clocks& clocks);

    Event<std::string, MediationAdPtr> AdLoaded;
    // For banners, without the repeats that the mediation service is known to send.
    Event<std::string, MediationErrorPtr> AdLoadFailed;
    Event<std::string, MediationAdPtr> AdDisplayed;
    Event<std::string, MediationAdPtr, MediationErrorPtr> AdDisplayFailed;
    Event<std::string, MediationAdPtr> AdHidden;
    Event<std::string, MediationAdPtr> AdClicked;
    Event<std::string, MediationAdPtr> AdRevenuePaid;
    Event<std::string, MediationAdPtr, MediationReward> AdReceivedReward;
    Event<std::string, MediationAdPtr, MediationAdPtr> AdExpiredAdReloaded;
    Event<std::string, std::string, MediationAdPtr> AdCreativeIdGenerated;

    void Dispose() override;

private:
    template <class... Values>
    void PassOn(const char* name, Event<Values...>& from, Event<Values...>& to);
    void OnAdLoaded(const std::string& adUnit, const MediationAdPtr& ad);
    void OnAdLoadFailed(const std::string& adUnit, const MediationErrorPtr& error);
    void OnAdDisplayFailed(const std::string& adUnit, const MediationErrorPtr& error, const MediationAdPtr& ad);
    void OnAdReceivedReward(const std::string& adUnit, const MediationReward& reward, const MediationAdPtr& ad);

    MediationCallbacks& _source;
    std::optional<LoadFailedDeduplicator> _loadFailedDeduplicator;
};

using MaxCallbacksBanner = MaxFormatCallbacks;
using MaxCallbacksInterstitial = MaxFormatCallbacks;
using MaxCallbacksRewarded = MaxFormatCallbacks;
using MaxCallbacksAppOpen = MaxFormatCallbacks;

// Holds the callbacks object of each format. It is created, and starts listening, when it is first requested.
class MaxCallbackRegistry : public Object
{
public:
    MaxCallbackRegistry(IMediationSdk& sdk, MainThreadQueue& queue, const Clocks& clocks);

    // All of these throw after Dispose.
    std::shared_ptr<MaxCallbacksRoot> Root();
    std::shared_ptr<MaxFormatCallbacks> Of(MediationFormat format);
    std::shared_ptr<MaxCallbacksBanner> Banner() { return Of(MediationFormat::Banner); }
    std::shared_ptr<MaxCallbacksInterstitial> Interstitial() { return Of(MediationFormat::Interstitial); }
    std::shared_ptr<MaxCallbacksRewarded> Rewarded() { return Of(MediationFormat::Rewarded); }

    void Dispose();

private:
    void ThrowIfDisposed() const;

    IMediationSdk& _sdk;
    MainThreadQueue& _queue;
    const Clocks& _clocks;
    std::shared_ptr<MaxCallbacksRoot> _root;
    std::map<MediationFormat, std::shared_ptr<MaxFormatCallbacks>> _formats;
    bool _isDisposed = false;
};
