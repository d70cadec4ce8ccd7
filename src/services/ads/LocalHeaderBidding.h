#pragma once

#include "base/tasks/Task.h"
#include "services/ads/HeaderBiddingSdk.h"

class Device;

// Answers each pre-bid in the next frame; offline with an error.
class LocalHeaderBidding : public Object, public IHeaderBiddingSdk
{
public:
    // The object that either callback receives.
    struct Answer
    {
        PreBidRequest::Kind Type;
        std::string SlotId;
        int Width = 0;
        int Height = 0;
    };

    explicit LocalHeaderBidding(const Device& device) : _device(device) {}

    void Initialize(const std::string& appId) override { _isInitialized = !appId.empty(); }
    bool IsInitialized() const override { return _isInitialized; }
    void Request(PreBidRequest request) override { AnswerLater(std::move(request)); }

private:
    Task<> AnswerLater(PreBidRequest request);

    const Device& _device;
    bool _isInitialized = false;
};
