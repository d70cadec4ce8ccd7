#pragma once

#include "base/objects/Object.h"
#include "game/store/offers/IPurchasingInfoProxy.h"

class InventoryController;
class Json;
class PlayerSettings;

// Counts the videos that pay for an offer. The count is saved, so it survives closing the screen or the game.
class VideoPayments : public Object
{
public:
    VideoPayments(PlayerSettings& player, InventoryController& inventory) : _player(player), _inventory(inventory) {}

    // Counts a watched video. Returns true for the last one: in the same call, the goods are credited, the purchase is
    // counted and the count of videos starts over.
    bool PayOneVideo(
        const IPurchasingInfoProxy& offer, const OrderedMap<ContainerItemType, int>& goods,
        const Json& incomeParameters);

private:
    PlayerSettings& _player;
    InventoryController& _inventory;
};
