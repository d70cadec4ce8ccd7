#pragma once

#include "base/enums/Enum.h"
#include "game/rewards/moneybox/PiggyBankRemoteConfig.h"
#include "kit/time/timers/TimerController.h"

#include <memory>

class IStoreBundleViewConfigProvider;
class RealTimeTimerController;

// The first step is the least amount for which the box can be opened.
ENUM(MoneyBoxState, Empty = 0, BeforeFirstStep = 1, AfterFirstStep = 2, Full = 3)

// The current state of the money box. The controller owns the only instance; views keep a reference to it.
struct MoneyBoxInfo
{
    // The index and the configuration of the tier.
    int Index = 0;
    MoneyBoxConfig Config;
    int StoredCoins = 0;
    // Null for a tier without a lifetime.
    RealTimeTimerController* TimerController = nullptr;
    // The offer that sells the box, with the stored coins as its goods; null when the catalogue has none.
    std::shared_ptr<const IStoreBundleViewConfigProvider> BundleConfig;

    bool IsEmpty() const { return StoredCoins == 0; }
    bool IsFull() const { return !IsEmpty() && StoredCoins == Config.Parameters.MaxCoins; }
    bool IsCanTakeMoney() const { return !IsEmpty() && StoredCoins >= Config.Parameters.MinCoins; }

    MoneyBoxState State() const
    {
        if (IsEmpty())
            return MoneyBoxState::Empty;
        if (IsFull())
            return MoneyBoxState::Full;
        return IsCanTakeMoney() ? MoneyBoxState::AfterFirstStep : MoneyBoxState::BeforeFirstStep;
    }
};
