#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/GameType.h"

#include <optional>

class GameLevelController;
class LevelEvents;
class SafeArea;

// The background of a level: the beach by day, at dawn for daily levels, and the sea bed for dives.
class LevelScenery : public Component
{
public:
    static LevelScenery& Build(Node& parent);
    // Follows the levels that are played. Without events, only Show changes the scenery.
    void Construct(LevelEvents* events);

    void Show(GameType type);

private:
    void OnLevelStart();

    Service<SafeArea> _area;
    OptionalService<GameLevelController> _levels;
    std::optional<GameType> _type;
    Ref<Node> _layers;
};
