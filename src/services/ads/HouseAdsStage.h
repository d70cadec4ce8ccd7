#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"

#include <array>
#include <optional>
#include <string>
#include <vector>

// The postcards of our own game that the local mediation shows.
constexpr std::array HouseCards{"cove", "reef", "deep"};

// One of them over the whole screen.
struct HouseShow
{
    static constexpr double VideoSeconds = 15;
    static constexpr double InterstitialSeconds = 5;

    std::string Card;
    bool IsVideo = false;
    // Nobody is there: so many seconds pass at once, and it closes.
    std::optional<double> PlayedSeconds;

    double Seconds() const { return IsVideo ? VideoSeconds : InterstitialSeconds; }
};

struct HouseShowEnd
{
    // It was open for its whole time.
    bool IsWatched = false;
    bool IsClicked = false;
};

// Where the local mediation puts what is to be seen; it has no pictures itself.
class IHouseAdsStage
{
public:
    virtual ~IHouseAdsStage() = default;

    // Something else covers the game, or is about to.
    virtual bool IsCovered() const = 0;
    // Opens at the end of this frame. The game stands until the player is back; the task ends then.
    virtual Task<HouseShowEnd> ShowCard(HouseShow show) = 0;

    // A finger is down: nothing may be put under it or moved away.
    virtual bool IsPlayerBusy() const = 0;
    // An empty name takes the strip away.
    virtual void SetStrip(const std::string& card, Callback<> onClick) = 0;

    virtual void ShowDebugger(std::vector<std::string> lines) = 0;
};
