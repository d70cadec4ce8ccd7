#pragma once

#include "base/collections/OrderedMap.h"

#include <optional>
#include <string>

// The parts of a player's state that are handed over as text.
enum class GameStatePart
{
    CoinsCount,
    NoAds,
    ShellsCount,
    StarsCount,
    AquariumState,
    InventoryState,
    CollectionsState,
    DailyLevelState,
    CalendarRewardState,
    AnalyticsState,
    PlayerProgressState,
    QuestsState,
    DepthSecretsState,
    PlayerProfile
};

// A source of the whole state of a player. What it does not know is nothing.
class IGameStateDataProvider
{
public:
    virtual ~IGameStateDataProvider() = default;
    virtual std::optional<std::string> TryGet(GameStatePart part) const = 0;
    // The main-level progress of each language.
    virtual std::optional<OrderedMap<std::string, int>> TryGetScores() const = 0;
};
