#pragma once

#include "kit/player/Saved.h"

// What is kept of the shop's daily gifts.
class ShopGiftPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // In UTC. Older versions only compare the weekday below, so a player who came once a week would get only one gift.
    Saved<DateTime> LastShopGiftDate{this, "_LastShopGiftDate"};
    Saved<int> LastDayOfWeekShopGiftCollected{this, "_LastDayShopGiftCollectedPropertyName", -1};
    Saved<bool, SaveFormat::ExactFlag> IsFreeGiftShopDialogTutorialShown{this, "_IsFreeGiftShopDialogTutorialShown"};
};
