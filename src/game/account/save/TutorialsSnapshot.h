#pragma once

#include "base/json/Archive.h"

// The section "Tutorials" of the cloud save: what has been explained to the player.
struct TutorialsSnapshot
{
    // By language.
    using Flags = OrderedMap<std::string, bool>;

    Flags Hint_1Unlocked;
    Flags Hint_2Unlocked;
    Flags Hint_3Unlocked;
    Flags Hint_4Unlocked;
    Flags StarWordUnlocked;
    Flags RedStarUnlocked;
    Flags OctopusUnlocked;
    Flags TwoFishesUnlocked;
    Flags DictionaryUnlocked;
    Flags ShopGiftUnlocked;
    Flags DailyBonusUnlocked;
    Flags DailyLevelUnlocked;
    Flags CrosswordUnlocked;
    Flags AquariumUnlocked;
    Flags MoneyBoxUnlocked;
    Flags QuestsUnlocked;
    Flags CrosswordDialog;
    Flags RouletteUnlocked;
    // In this order: the aquarium itself, buying something for it, and the next aquarium.
    std::vector<bool> Aquariums{false, false, false};
    bool QuestsDialog = false;
    bool FreeGift = false;
    bool DailyLevelButton = false;

    void Fields(Archive& a)
    {
        a("Hint_1Unlocked", Hint_1Unlocked);
        a("Hint_2Unlocked", Hint_2Unlocked);
        a("Hint_3Unlocked", Hint_3Unlocked);
        a("Hint_4Unlocked", Hint_4Unlocked);
        a("StarWordUnlocked", StarWordUnlocked);
        a("RedStarUnlocked", RedStarUnlocked);
        a("OctopusUnlocked", OctopusUnlocked);
        a("TwoFishesUnlocked", TwoFishesUnlocked);
        a("DictionaryUnlocked", DictionaryUnlocked);
        a("ShopGiftUnlocked", ShopGiftUnlocked);
        a("DailyBonusUnlocked", DailyBonusUnlocked);
        a("DailyLevelUnlocked", DailyLevelUnlocked);
        a("CrosswordUnlocked", CrosswordUnlocked);
        a("AquariumUnlocked", AquariumUnlocked);
        a("MoneyBoxUnlocked", MoneyBoxUnlocked);
        a("QuestsUnlocked", QuestsUnlocked);
        a("CrosswordDialog", CrosswordDialog);
        a("RouletteUnlocked", RouletteUnlocked);
        a("Aquariums", Aquariums);
        a("QuestsDialog", QuestsDialog);
        a("FreeGift", FreeGift);
        a("DailyLevelButton", DailyLevelButton);
    }
};
