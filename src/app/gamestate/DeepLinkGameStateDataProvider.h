#pragma once

#include "app/gamestate/IGameStateDataProvider.h"

// Holds the state that a link brought, part by part. Links never carry a profile: it reads as empty.
class DeepLinkGameStateDataProvider : public IGameStateDataProvider
{
public:
    void SetParameter(GameStatePart part, std::string value) { _parts.Set(part, std::move(value)); }
    void SetScores(OrderedMap<std::string, int> scores) { _scores = std::move(scores); }

    std::optional<std::string> TryGet(GameStatePart part) const override
    {
        if (part == GameStatePart::PlayerProfile)
            return "";
        const std::string* value = _parts.Find(part);
        return value ? std::optional(*value) : std::nullopt;
    }
    std::optional<OrderedMap<std::string, int>> TryGetScores() const override { return _scores; }

private:
    OrderedMap<GameStatePart, std::string> _parts;
    std::optional<OrderedMap<std::string, int>> _scores;
};
