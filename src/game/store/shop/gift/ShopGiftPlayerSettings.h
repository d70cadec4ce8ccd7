#pragma once

#include "kit/player/Saved.h"

// What is kept of the shop's daily gifts.
class ShopGiftPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // In UTC. By the weekday alone, which older versions go by, whoever comes once a week would get a single gift.
    Saved<DateTime> LastShopGiftDate{this, "_LastShopGiftDate"};
    Saved<int> LastDayOfWeekShopGiftCollected{this, "_LastDayShopGiftCollectedPropertyName", -1};
    Saved<bool, SavedForm::ExactFlag> IsFreeGiftShopDialogTutorialShown{this, "_IsFreeGiftShopDialogTutorialShown"};
};
