#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

#include <memory>
#include <string>

class IMediationSdk;
class InterimProvider;

// Starts the advertisements.
class Advertise : public Object
{
public:
    explicit Advertise(IMediationSdk& sdk);
    ~Advertise() override;

    Task<> Setup();
    bool IsInitialized() const { return _isInitialized; }
    Event<bool> OnInitialize;

    InterimProvider* Banner() const { return _banner.get(); }
    InterimProvider* Interstitial() const { return _interstitial.get(); }
    InterimProvider* Rewarded() const { return _rewarded.get(); }

    // What advertisers may know about the running level.
    void SetExtraData(const std::string& /*key*/, const std::string& /*value*/) {}
    void CleanLevelExtraData() {}

private:
    IMediationSdk& _sdk;
    std::unique_ptr<InterimProvider> _banner;
    std::unique_ptr<InterimProvider> _interstitial;
    std::unique_ptr<InterimProvider> _rewarded;
    bool _isInitialized = false;
};
