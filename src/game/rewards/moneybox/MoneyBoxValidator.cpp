#include "game/rewards/moneybox/MoneyBoxValidator.h"

#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPlayerSettings.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/goods/PaymentConfig.h"

#include <optional>

void MoneyBoxValidator::Initialize()
{
    _economy.OnConfigsUpdated.Add(this, &MoneyBoxValidator::ValidateMoneyBox);
    ValidateMoneyBox();
}

void MoneyBoxValidator::ValidateMoneyBox()
{
    CheckBundleConfigChange();
    CheckRewardedConfigChange();
    CheckPaymentTypeChange();
    _controller.UpdateMoneyBox();
}

// Replaces a tier that is no longer sold by the nearest smaller one, or by a larger one if there is none.
void MoneyBoxValidator::CheckBundleConfigChange()
{
    _controller.UpdateBundleConfig();
    if (_controller.Info().BundleConfig)
        return;
    const int current = _controller.Info().Index;
    for (int index = current - 1; index >= 0; --index)
        if (_controller.TrySetMoneyBoxIndex(index))
            return;
    for (int index = current + 1; index < _controller.MoneyBoxesCount(); ++index)
        if (_controller.TrySetMoneyBoxIndex(index))
            return;
}

// If a tier is sold for videos, the box moves to that tier.
void MoneyBoxValidator::CheckRewardedConfigChange()
{
    std::optional<int> index;
    for (const auto& bundle : _economy.MoneyBoxConfig())
        if (bundle->IsPaymentMethodRewarded())
            index = _controller.TryGetMoneyBoxIndexById(bundle->OfferId());
    if (index && *index != _controller.Info().Index)
        _controller.TrySetMoneyBoxIndex(*index);
}

// Coins that were saved while the box cost money must not be given for videos, nor the other way round.
void MoneyBoxValidator::CheckPaymentTypeChange()
{
    const auto bundle = _controller.Info().BundleConfig;
    if (!bundle)
        return;
    const bool isForMoney = bundle->TryGetPaymentConfig(PaymentConfigType::Current);
    const PaymentConfigType type = isForMoney ? PaymentConfigType::Current : PaymentConfigType::Rewarded;
    if (type == _settings.GetPaymentConfigType())
        return;
    _controller.ResetMoneyBox();
    _settings.SetPaymentConfigType(type);
}
