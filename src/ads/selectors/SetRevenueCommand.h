#pragma once

#include "ads/configuration/SelectorConfigurations.h"
#include "ads/kernel/ICommandVoid.h"

class ExtraDataService;

// Sends a price floor to the mediation service, which expects it as a text and per thousand ads.
class SetRevenueCommand : public ICommandVoid<Decimal>
{
public:
    // The service's own name for the floor.
    static constexpr const char* FloorKey = "dT4Py";
    static constexpr int SdkMultiplier = 1000;

    SetRevenueCommand(ExtraDataService& extraData, const std::optional<SelectorRevenueConfiguration>& configuration);

    Task<> Execute(Decimal revenue, CancelToken token) override;
    // Takes the floor away.
    Task<> Clear(CancelToken token = {});

private:
    ExtraDataService& _extraData;
    bool _isCleanupRevenue;
};
