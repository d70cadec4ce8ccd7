#pragma once

#include "base/enums/Enum.h"
#include "kit/goods/PaymentConfig.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"
#include "kit/player/SaveFormat.h"

#include <string>

// Which money box the player has, and what is in it.
class MoneyBoxPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The index of the box's tier.
    Saved<int, SaveFormat::Protected> MoneyBoxId{this, "_MoneyBoxId"};
    Saved<int, SaveFormat::Protected> StoredCoins{this, "_StoredMoneyBoxCoins"};
    // How often the box was emptied.
    Saved<int, SaveFormat::Protected> ActivitiesCount{this, "_MoneyBoxActivitiesCount"};
    // True after a purchase until the next coins are saved.
    Saved<bool> IsPayForMoneyBox{this, "_IsPayForMoneyBox", true};

    // How the box was sold when this was last checked.
    PaymentConfigType GetPaymentConfigType() const
    {
        return TryParseEnum<PaymentConfigType>(_paymentConfigType.Get()).value_or(PaymentConfigType::Current);
    }
    void SetPaymentConfigType(PaymentConfigType type) { _paymentConfigType = EnumName(type); }

private:
    Saved<std::string> _paymentConfigType{this, "_MoneyBoxPaymentConfigType"};
};
