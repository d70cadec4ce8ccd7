#pragma once

#include "app/journeys/PlayedPart.h"

// Records what each run of the game reports. With start{broken = "analytics"}, the outside services fail.
class PlayedAnalytics : public PlayedPart
{
public:
    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AfterStart(App& app) override;
    void AddWords(JourneyWords& words) override;

private:
    bool _isBroken = false;
};
