#pragma once

#include "engine/nodes/Component.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

// Recounts what the player can buy for the aquarium each time the cove comes into view.
class AquariumItemsCountUpdater : public Component, public INavBarActivateListener
{
public:
    void OnNavBarActivate() override { _player->UpdateAquariumAvailableItemsCount(); }

private:
    Service<AquariumPlayerSettings> _player;
};
