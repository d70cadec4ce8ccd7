#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"

#include <array>

namespace
{
struct MoneyBoxTier
{
    const char* Id;
    const char* NameKey;
    MoneyBoxPigLayers Layers;
};

constexpr MoneyBoxTier MoneyBoxTiers[] = {
    {"money_box_1",
     "MoneyBox.Tier1.Name",
     {{"moneybox/puffer-1", {105, 96}, {490, 420}},
      {"moneybox/top-1", {238, 416}, {224, 168}},
      {"moneybox/plants-1", {0, 30}, {700, 318}}}},
    {"money_box_2",
     "MoneyBox.Tier2.Name",
     {{"moneybox/puffer-2", {84, 92}, {532, 456}},
      {"moneybox/top-2", {228, 442}, {244, 183}},
      {"moneybox/plants-2", {0, 30}, {700, 318}}}},
    {"money_box_3",
     "MoneyBox.Tier3.Name",
     {{"moneybox/puffer-3", {63, 88}, {574, 492}},
      {"moneybox/top-3", {212, 484}, {276, 207}},
      {"moneybox/plants-3", {0, 30}, {700, 318}}}},
};

const MoneyBoxTier& FindMoneyBoxTier(const std::string& id)
{
    for (const MoneyBoxTier& tier : MoneyBoxTiers)
        if (tier.Id == id)
            return tier;
    return MoneyBoxTiers[0];
}

// In the order of MoneyBoxState.
constexpr std::array<MoneyBoxViewState, 4> MoneyBoxViewStates{{
    {{false, false, 0}, {"Dialog.MoneyBox.Empty", "Dialog.MoneyBox.Empty"}, {}},
    {{true, false, 1}, {"Dialog.MoneyBox.Filling", "Dialog.MoneyBox.Filling.NoTimer"}, {}},
    {{true, false, 2}, {"Dialog.MoneyBox.Ready", "Dialog.MoneyBox.Ready.NoTimer", "Dialog.MoneyBox.Rewarded"}, {}},
    {{true, true, 4}, {"Dialog.MoneyBox.Full", "Dialog.MoneyBox.Full.NoTimer", "Dialog.MoneyBox.Rewarded"}, {true}},
}};
}

const MoneyBoxPigLayers& MoneyBoxSpritesConfig::GetPigLayers(const std::string& id)
{
    return FindMoneyBoxTier(id).Layers;
}

const char* MoneyBoxTiersNameConfig::GetTierNameKey(const std::string& id)
{
    return FindMoneyBoxTier(id).NameKey;
}

bool MoneyBoxTiersNameConfig::Has(const std::string& id)
{
    return FindMoneyBoxTier(id).Id == id;
}

const MoneyBoxViewState& MoneyBoxViewStatesConfig::GetViewStates(MoneyBoxState state)
{
    return MoneyBoxViewStates.at(size_t(state));
}
