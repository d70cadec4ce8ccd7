#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/kernel/ContextContainer.h"
#include "base/random/Guid.h"

// Which ad a provider is busy with.
class AdStateContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    void RenewTrackingId() { TrackingId = NewGuid(); }
    std::optional<int> ErrorCode() const { return errorInfoDto ? std::optional(errorInfoDto->Code) : std::nullopt; }

    // Of the loaded ad; its revenue and its replacement bring newer ones.
    std::optional<AdInfoDTO> adInfoDto;
    // Of the last load, when that has failed.
    std::optional<ErrorInfoDTO> errorInfoDto;
    std::string TrackingId = NewGuid();
};
