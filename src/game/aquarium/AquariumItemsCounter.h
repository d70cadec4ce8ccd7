#pragma once

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

// Keeps count of what the player can buy for the aquarium: whenever the cove comes into view.
class AquariumItemsCounter : public Component, public INavBarActivateListener
{
public:
    void Construct(AquariumPlayerSettings& player, const AquariumsMetaInfo& aquariums)
    {
        _player = &player;
        _aquariums = &aquariums;
    }

    void OnNavBarActivate() override { _player->UpdateAquariumAvailableItemsCount(*_aquariums); }

private:
    AquariumPlayerSettings* _player = nullptr;
    const AquariumsMetaInfo* _aquariums = nullptr;
};
