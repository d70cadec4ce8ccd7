#pragma once

#include "base/events/Callback.h"

#include <any>
#include <string>

// Asks a network what it would pay for a slot, before the mediation asks all others.
struct PreBidRequest
{
    enum class Kind
    {
        Banner,
        Interstitial,
        Video,
    };

    Kind Type = Kind::Banner;
    std::string SlotId;
    int Width = 0;
    int Height = 0;
    // Which mediation the answer is for.
    int Mediator = 0;

    // One of them is called, from any thread, with an object that only the mediation can read.
    Callback<std::any> OnSuccess;
    Callback<std::any> OnFailure;
};

class IHeaderBiddingSdk
{
public:
    virtual ~IHeaderBiddingSdk() = default;

    virtual void Initialize(const std::string& appId) = 0;
    virtual bool IsInitialized() const = 0;
    virtual void Request(PreBidRequest request) = 0;
};
