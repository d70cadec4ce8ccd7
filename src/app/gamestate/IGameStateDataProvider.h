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

// The numbers that links use for the parts of the state.
enum class GameStateParameterType
{
    CoinsCount = 0,
    DiasableNoAds = 1,
    Level = 2,
    ShellsCount = 3,
    StarsCount = 4,
    AquariumState = 5,
    InventoryState = 6,
    CollectionsState = 7,
    DailyLevelState = 8,
    PlayerProgressState = 9
};

// A source of a player's whole state. Returns nothing for parts that it does not know.
class IGameStateDataProvider
{
public:
    virtual ~IGameStateDataProvider() = default;
    virtual std::optional<std::string> TryGet(GameStatePart part) const = 0;
    // Returns text such as "Italy-fish-coral#France-fish", with these delimiters in place of # and -. A source that
    // already has the text ignores them.
    virtual std::optional<std::string> TryGetAquariumState(char /*aquariumDelimiter*/, char /*itemsDelimiter*/) const
    {
        return TryGet(GameStatePart::AquariumState);
    }
    // The main-level progress of each language.
    virtual std::optional<OrderedMap<std::string, int>> TryGetScores() const = 0;
};
