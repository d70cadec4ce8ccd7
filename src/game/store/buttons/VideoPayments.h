#pragma once

#include "base/objects/Object.h"
#include "game/store/offers/IPurchasingInfoProxy.h"

class InventoryController;
class Json;
class PlayerSettings;

// Offers that are paid with videos. The count is saved, so it survives the screen and the run of the game.
class VideoPayments : public Object
{
public:
    VideoPayments(PlayerSettings& player, InventoryController& inventory) : _player(player), _inventory(inventory) {}

    // Counts a watched video. With the last one, in the same call, the player gets the goods, that counts as a
    // purchase, the count begins anew, and the answer is true.
    bool PayOneVideo(
        const IPurchasingInfoProxy& offer, const OrderedMap<ContainerItemType, int>& goods,
        const Json& incomeParameters);

private:
    PlayerSettings& _player;
    InventoryController& _inventory;
};
