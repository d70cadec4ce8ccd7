#include "ads/mediation/MaxCallbacks.h"

#include "engine/frame/Clocks.h"
#include "engine/frame/MainThreadQueue.h"

void MaxCallbackHandler::Post(const char* name, std::function<void()> delivery)
{
    if (!IgnoreService.IsIgnored(name))
        _queue.Post([self = shared_from_this(), delivery = std::move(delivery)] { delivery(); });
}

void MaxCallbackHandler::CallSilently(const std::function<void()>& call)
{
    try
    {
        call();
    }
    catch (...)
    {
    }
}

MaxCallbacksRoot::MaxCallbacksRoot(IMediationSdk& sdk, MainThreadQueue& queue) : MaxCallbackHandler(queue), _sdk(sdk)
{
    sdk.OnSdkInitialized.Add(
        this, [](MaxCallbacksRoot& self, const MediationConfigurationPtr& configuration)
        { self.FireAction("AdInitialized", self.AdInitialized, configuration); });
}

void MaxCallbacksRoot::Dispose()
{
    _sdk.OnSdkInitialized.RemoveAll(this);
}

template <class... Values>
void MaxFormatCallbacks::PassOn(const char* name, Event<Values...>& from, Event<Values...>& to)
{
    from.Add(
        this, [name, &to](MaxFormatCallbacks& self, const Values&... values) { self.FireAction(name, to, values...); });
}

MaxFormatCallbacks::MaxFormatCallbacks(
    IMediationSdk& sdk, MediationFormat format, MainThreadQueue& queue, const Clocks& clocks)
    : MaxCallbackHandler(queue),
      _source(sdk.Callbacks(format))
{
    if (format == MediationFormat::Banner)
        _loadFailedDeduplicator.emplace(
            LoadFailedDeduplicator::DefaultWindowMs, [&clocks] { return int64_t(clocks.RealTime() * 1000); });

    _source.OnAdLoaded.Add(this, &MaxFormatCallbacks::OnAdLoaded);
    _source.OnAdLoadFailed.Add(this, &MaxFormatCallbacks::OnAdLoadFailed);
    PassOn("AdDisplayed", _source.OnAdDisplayed, AdDisplayed);
    _source.OnAdDisplayFailed.Add(this, &MaxFormatCallbacks::OnAdDisplayFailed);
    PassOn("AdHidden", _source.OnAdHidden, AdHidden);
    PassOn("AdClicked", _source.OnAdClicked, AdClicked);
    PassOn("AdRevenuePaid", _source.OnAdRevenuePaid, AdRevenuePaid);
    _source.OnAdReceivedReward.Add(this, &MaxFormatCallbacks::OnAdReceivedReward);
    PassOn("AdExpiredAdReloaded", _source.OnExpiredAdReloaded, AdExpiredAdReloaded);
    PassOn("AdCreativeIdGenerated", _source.OnAdReviewCreativeIdGenerated, AdCreativeIdGenerated);
}

void MaxFormatCallbacks::Dispose()
{
    const auto unsubscribe = [this](auto&... events) { (events.RemoveAll(this), ...); };
    unsubscribe(
        _source.OnAdLoaded, _source.OnAdLoadFailed, _source.OnAdDisplayed, _source.OnAdDisplayFailed,
        _source.OnAdHidden, _source.OnAdClicked, _source.OnAdRevenuePaid, _source.OnAdReceivedReward,
        _source.OnExpiredAdReloaded, _source.OnAdReviewCreativeIdGenerated);
}

void MaxFormatCallbacks::OnAdLoaded(const std::string& adUnit, const MediationAdPtr& ad)
{
    if (_loadFailedDeduplicator)
        _loadFailedDeduplicator->Reset(adUnit);
    FireAction("AdLoaded", AdLoaded, adUnit, ad);
}

void MaxFormatCallbacks::OnAdLoadFailed(const std::string& adUnit, const MediationErrorPtr& error)
{
    if (!_loadFailedDeduplicator || !_loadFailedDeduplicator->IsDuplicate(adUnit, error.get()))
        FireAction("AdLoadFailed", AdLoadFailed, adUnit, error);
}

void MaxFormatCallbacks::OnAdDisplayFailed(
    const std::string& adUnit, const MediationErrorPtr& error, const MediationAdPtr& ad)
{
    FireAction("AdDisplayFailed", AdDisplayFailed, adUnit, ad, error);
}

void MaxFormatCallbacks::OnAdReceivedReward(
    const std::string& adUnit, const MediationReward& reward, const MediationAdPtr& ad)
{
    FireAction("AdReceivedReward", AdReceivedReward, adUnit, ad, reward);
}

MaxCallbackRegistry::MaxCallbackRegistry(IMediationSdk& sdk, MainThreadQueue& queue, const Clocks& clocks)
    : _sdk(sdk),
      _queue(queue),
      _clocks(clocks)
{
}

std::shared_ptr<MaxCallbacksRoot> MaxCallbackRegistry::Root()
{
    ThrowIfDisposed();
    if (!_root)
        _root = std::make_shared<MaxCallbacksRoot>(_sdk, _queue);
    return _root;
}

std::shared_ptr<MaxFormatCallbacks> MaxCallbackRegistry::Of(MediationFormat format)
{
    ThrowIfDisposed();
    std::shared_ptr<MaxFormatCallbacks>& callbacks = _formats[format];
    if (!callbacks)
        callbacks = std::make_shared<MaxFormatCallbacks>(_sdk, format, _queue, _clocks);
    return callbacks;
}

void MaxCallbackRegistry::Dispose()
{
    _isDisposed = true;
    if (const auto root = std::exchange(_root, nullptr))
        root->Dispose();
    for (const auto& [format, callbacks] : std::exchange(_formats, {}))
        callbacks->Dispose();
}

void MaxCallbackRegistry::ThrowIfDisposed() const
{
    if (_isDisposed)
        throw InvalidState("MaxCallbackRegistry is disposed");
}
