#pragma once

#include "base/enums/Enum.h"
#include "kit/goods/PaymentConfig.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"
#include "kit/player/SavedForm.h"

#include <string>

// Which money box the player has, and what is in it.
class MoneyBoxPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // Its place among the tiers.
    Saved<int, SavedForm::Protected> MoneyBoxId{this, "_MoneyBoxId"};
    Saved<int, SavedForm::Protected> StoredCoins{this, "_StoredMoneyBoxCoins"};
    // How often it was emptied.
    Saved<int, SavedForm::Protected> ActivitiesCount{this, "_MoneyBoxActivitiesCount"};
    // From an opening until the next coins fall in.
    Saved<bool> IsPayForMoneyBox{this, "_IsPayForMoneyBox", true};

    // How the box was sold when the game last looked.
    PaymentConfigType GetPaymentConfigType() const
    {
        return FindEnum<PaymentConfigType>(_paymentConfigType.Get()).value_or(PaymentConfigType::Current);
    }
    void SetPaymentConfigType(PaymentConfigType type) { _paymentConfigType = EnumName(type); }

private:
    Saved<std::string> _paymentConfigType{this, "_MoneyBoxPaymentConfigType"};
};
