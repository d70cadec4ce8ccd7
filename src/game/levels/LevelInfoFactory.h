#pragma once

#include "base/container/Container.h"
#include "game/levels/LevelInfo.h"

#include <memory>

// Creates the next level of each mode, or continues the one that the player has left. Throws if the level cannot be
// loaded; the player then returns to the main menu.
class LevelInfoFactory : public Object
{
public:
    explicit LevelInfoFactory(Container& services) : _services(services) {}

    std::unique_ptr<LevelInfo> CreateMain(int totalLevelId);
    // The daily level of the selected date.
    std::unique_ptr<LevelInfo> CreateDaily();
    std::unique_ptr<LevelInfo> CreateDepthSecrets(int levelId);

private:
    Container& _services;
};
