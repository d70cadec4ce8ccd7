#pragma once

#include "kit/config/documents/JsonConfig.h"

// What a player without enough coins for a hint can get by watching a video: the hint itself, or coins.
ENUM(DialogType, Hint = 0, Coins = 1)

struct NoMoneyHintBehaviourConfig
{
    bool IsNoCoinDialogShow = false;
    ::DialogType DialogType = ::DialogType::Hint;
    int CoinsCount = 0;

    void Check() const
    {
        RefuseIf(IsNoCoinDialogShow && DialogType == ::DialogType::Coins && CoinsCount < 1, "the video pays no coins");
    }

    void Fields(Archive& a)
    {
        a("no_coin_dialog_show", IsNoCoinDialogShow);
        a("dialog_type", DialogType);
        a("coins_count", CoinsCount);
    }
};

class NoMoneyHintBehaviourRemoteConfig : public JsonConfig<NoMoneyHintBehaviourConfig>
{
public:
    NoMoneyHintBehaviourRemoteConfig() : JsonConfig("no_money_hint_behaviour_config") {}
};
