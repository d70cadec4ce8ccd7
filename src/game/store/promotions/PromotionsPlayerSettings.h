#pragma once

#include "base/dates/DateTime.h"
#include "base/json/Archive.h"
#include "kit/player/Saved.h"

// How often and when one promotion was shown, and how often the player refused it.
struct PromotionOfferSettings
{
    int ShowCount = 0;
    // In UTC; the earliest possible date if it was never shown.
    DateTime LastShowDate;
    // How often its dialog was closed without a purchase. A purchase sets this back to 0.
    int RefuseCount = 0;

    void Fields(Archive& a)
    {
        a("ShowCount", ShowCount);
        a("LastShowDate", LastShowDate);
        a("RefuseCount", RefuseCount);
    }
};

// What the game remembers of promotions and sales. None of it goes to the cloud.
class PromotionsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<PromotionOfferSettings> OfferShowSettings(const std::string& promotionId)
    {
        return {this, "_OfferShowSettings_" + promotionId};
    }

    Saved<std::string> CurrentSalePromotionId{this, "_SaleCurrentPromotionId"};
    Saved<std::string> PreviousSalePromotionId{this, "_SalePreviousPromotionId"};
    // When the last sale ended.
    Saved<DateTime> CurrentSaleEndDate{this, "_SaleCurrentEndDate"};
    // The version of the promotion list that these sales belong to.
    Saved<std::string> PromotionConfigVersion{this, "_PromotionConfigVersion", "0"};
};
