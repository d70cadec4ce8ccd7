#include "services/ads/LocalHeaderBidding.h"

#include "engine/frame/Wait.h"
#include "services/device/Device.h"

Task<> LocalHeaderBidding::AnswerLater(PreBidRequest request)
{
    co_await Wait::NextFrame();
    const std::any answer = Answer{request.Type, request.SlotId, request.Width, request.Height};
    _device.IsConnected ? request.OnSuccess(answer) : request.OnFailure(answer);
}
