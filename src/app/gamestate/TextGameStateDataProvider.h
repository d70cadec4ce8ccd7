#pragma once

#include "app/gamestate/IGameStateDataProvider.h"

#include <string_view>

// Reads the state from alternating names and values, such as "c;500;na;1;en;120". A text with an odd number of parts is
// ignored.
class TextGameStateDataProvider : public IGameStateDataProvider
{
public:
    explicit TextGameStateDataProvider(std::string_view text);

    std::optional<std::string> TryGet(GameStatePart part) const override;
    std::optional<OrderedMap<std::string, int>> TryGetScores() const override;

private:
    OrderedMap<std::string, std::string> _parameters;
};
