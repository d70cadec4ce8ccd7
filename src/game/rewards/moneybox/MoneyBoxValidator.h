#pragma once

#include "base/container/Container.h"
#include "base/objects/Object.h"

class EconomySettings;
class MoneyBoxController;
class MoneyBoxPlayerSettings;

// Keeps the money box on a tier that the catalogue sells. Checks at the start and whenever the catalogue is rebuilt.
class MoneyBoxValidator : public Object, public IInitializable
{
public:
    MoneyBoxValidator(MoneyBoxController& controller, MoneyBoxPlayerSettings& settings, EconomySettings& economy)
        : _controller(controller),
          _settings(settings),
          _economy(economy)
    {
    }

    void Initialize() override;

private:
    void ValidateMoneyBox();
    void CheckBundleConfigChange();
    void CheckRewardedConfigChange();
    void CheckPaymentTypeChange();

    MoneyBoxController& _controller;
    MoneyBoxPlayerSettings& _settings;
    EconomySettings& _economy;
};
