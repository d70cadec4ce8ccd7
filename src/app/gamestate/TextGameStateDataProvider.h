#pragma once

#include "app/gamestate/IGameStateDataProvider.h"

#include <string_view>

// Reads the state from names and values that take turns: "c;500;na;1;en;120". An odd number of parts counts as nothing.
class TextGameStateDataProvider : public IGameStateDataProvider
{
public:
    explicit TextGameStateDataProvider(std::string_view text);

    std::optional<std::string> TryGet(GameStatePart part) const override;
    std::optional<OrderedMap<std::string, int>> TryGetScores() const override;

private:
    OrderedMap<std::string, std::string> _parameters;
};
