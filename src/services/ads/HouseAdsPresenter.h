#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"

#include <array>
#include <optional>
#include <string>
#include <vector>

// The postcards of our own game that the local mediation shows.
constexpr std::array HouseCards{"cove", "reef", "deep"};

// One of these postcards, shown over the whole screen.
struct HouseAdRequest
{
    static constexpr double VideoSeconds = 15;
    static constexpr double InterstitialSeconds = 5;

    std::string Card;
    bool IsVideo = false;
    // When set, nobody is watching: this many seconds pass at once, and the postcard closes.
    std::optional<double> SimulatedSeconds;

    double Seconds() const { return IsVideo ? VideoSeconds : InterstitialSeconds; }
};

struct HouseAdResult
{
    // Whether the postcard stayed open for its full time.
    bool IsWatched = false;
    bool IsClicked = false;
};

// Shows the advertisements of the local mediation, which draws nothing itself.
class IHouseAdsPresenter
{
public:
    virtual ~IHouseAdsPresenter() = default;

    // Whether something else covers the game or is about to.
    virtual bool IsCovered() const = 0;
    // Opens the postcard at the end of this frame and pauses the game. The task ends when the player is back in the
    // game.
    virtual Task<HouseAdResult> ShowCard(HouseAdRequest request) = 0;

    // Whether a finger is down. Nothing may appear or move under it.
    virtual bool IsScreenTouched() const = 0;
    // Shows a card as the banner strip, or removes the strip if the name is empty.
    virtual void SetBannerCard(const std::string& card, Callback<> onClick) = 0;

    virtual void ShowDebugger(std::vector<std::string> lines) = 0;
};
