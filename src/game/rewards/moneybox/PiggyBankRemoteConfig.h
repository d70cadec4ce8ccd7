#pragma once

#include "base/json/Archive.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/time/timers/TimerLimits.h"

#include <string>
#include <vector>

struct MoneyBoxConfigParameters
{
    // The box can be opened once it holds MinCoins, and never holds more than MaxCoins.
    int MinCoins = 0;
    int MaxCoins = 0;
    int CoinsPerLevel = 0;
    // Hours until a box that is being filled empties itself; less than 1 means never.
    int Timer = 0;

    void Check() const
    {
        RefuseIf(MinCoins < 1 || MaxCoins < MinCoins, "what is in the box could never be bought");
        RefuseIf(CoinsPerLevel < 0, "levels take coins out of the box");
        RefuseIf(Timer > MaxTimerHours, "\"Timer\" is above 87600");
    }

    void Fields(Archive& a)
    {
        a("MinCoins", MinCoins);
        a("MaxCoins", MaxCoins);
        a("CoinsPerLevel", CoinsPerLevel);
        a("Timer", Timer);
    }
};

// One size of the money box.
struct MoneyBoxConfig
{
    // Also the id of the offer that sells the box.
    std::string Id;
    MoneyBoxConfigParameters Parameters;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("Parameters", Parameters);
    }
};

struct PiggyBankConfig
{
    // The dialog has a button that explains the box.
    bool Info = false;
    // In the order in which the player gets them.
    std::vector<MoneyBoxConfig> MoneyBoxes;

    void Check() const { RefuseIf(MoneyBoxes.empty(), "there is no box"); }

    void Fields(Archive& a)
    {
        a("Info", Info);
        a("MoneyBoxes", MoneyBoxes);
    }
};

class PiggyBankRemoteConfig : public JsonConfig<PiggyBankConfig>
{
public:
    PiggyBankRemoteConfig() : JsonConfig("piggy_bank_config") {}
};
