#pragma once

#include "app/gamestate/IGameStateDataProvider.h"

#include <map>
#include <variant>

// Holds the state that a link brought, part by part. Links never carry a profile: it reads as empty.
class DeepLinkGameStateDataProvider : public IGameStateDataProvider
{
public:
    using Scores = OrderedMap<std::string, int>;
    // The level is a score for each language, everything else a text.
    using Value = std::variant<std::string, Scores>;

    void SetParameter(GameStateParameterType type, Value value) { _parameters[type] = std::move(value); }

    std::optional<std::string> TryGet(GameStatePart part) const override;
    std::optional<Scores> TryGetScores() const override { return Find<Scores>(GameStateParameterType::Level); }

private:
    template <class T>
    std::optional<T> Find(GameStateParameterType type) const
    {
        const auto found = _parameters.find(type);
        const T* value = found == _parameters.end() ? nullptr : std::get_if<T>(&found->second);
        return value ? std::optional(*value) : std::nullopt;
    }

    std::map<GameStateParameterType, Value> _parameters;
};
