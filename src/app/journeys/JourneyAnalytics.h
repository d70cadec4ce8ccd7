#pragma once

#include "app/journeys/JourneyWorldPart.h"

// Records what each run of the game reports. With start{broken = "analytics"}, the outside services fail.
class JourneyAnalytics : public JourneyWorldPart
{
public:
    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AfterStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

private:
    bool _isBroken = false;
};
