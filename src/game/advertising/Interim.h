#pragma once

#include "engine/frame/Wait.h"
#include "game/advertising/formats/FullscreenResult.h"
#include "services/ads/LocalMediation.h"

// Serves one format straight from the mediation, until the ad library is bound to it.
class InterimProvider : public Object
{
public:
    InterimProvider(IMediationSdk& sdk, MediationFormat format)
        : _sdk(sdk),
          _format(format),
          _unit(LocalMediation::KnownUnits(format).front())
    {
        auto& callbacks = sdk.Callbacks(format);
        callbacks.OnAdHidden.Add(this, [](InterimProvider& self) { self._isOver = self._isSuccess = true; });
        callbacks.OnAdDisplayFailed.Add(this, [](InterimProvider& self) { self._isOver = true; });
        callbacks.OnAdReceivedReward.Add(this, [](InterimProvider& self) { self._isRewarded = true; });
        callbacks.OnAdLoadFailed.Add(this, &InterimProvider::Retry);
    }

    void Load() { _sdk.LoadAd(_format, _unit); }
    bool IsReady() const { return _isOver && _sdk.IsAdReady(_format, _unit); }

    Task<FullscreenResult> Show(std::string placement)
    {
        if (_format == MediationFormat::Banner)
        {
            _sdk.CreateBanner(_unit, MediationBannerPosition::BottomCenter);
            _sdk.ShowBanner(_unit);
            co_return FullscreenResult();
        }
        _isOver = _isSuccess = _isRewarded = false;
        _sdk.ShowAd(_format, _unit, placement, "");
        co_await Wait::Until([this] { return _isOver; });
        if (_format == MediationFormat::Rewarded && _isSuccess && !_isRewarded)
            co_await Wait::Seconds(2);
        Load();
        co_return FullscreenResult{_isSuccess, _isRewarded};
    }

    Task<> Hide()
    {
        _sdk.HideBanner(_unit);
        co_return;
    }

private:
    Task<> Retry()
    {
        co_await Wait::RealSeconds(10);
        Load();
    }

    IMediationSdk& _sdk;
    MediationFormat _format;
    std::string _unit;
    bool _isOver = true;
    bool _isSuccess = false;
    bool _isRewarded = false;
};
