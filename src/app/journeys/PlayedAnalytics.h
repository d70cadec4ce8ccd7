#pragma once

#include "app/journeys/PlayedPart.h"

// Listens to what each run of the game reports, and breaks the outside services for start{broken = "analytics"}.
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
