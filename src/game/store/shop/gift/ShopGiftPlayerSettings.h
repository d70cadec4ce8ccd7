#pragma once

#include "kit/player/Saved.h"

// What is kept of the shop's daily gifts.
class ShopGiftPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int> LastDayOfWeekShopGiftCollected{this, "_LastDayShopGiftCollectedPropertyName", -1};
    Saved<bool, SavedForm::ExactFlag> IsFreeGiftShopDialogTutorialShown{this, "_IsFreeGiftShopDialogTutorialShown"};
};
