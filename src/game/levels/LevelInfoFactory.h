#pragma once

#include "base/container/Container.h"
#include "game/levels/LevelInfo.h"

#include <memory>

// Makes the next level of each mode, or continues the one that the player has left.
// One that cannot be loaded is an error: the player goes back to the main menu.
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
