#include "game/hints/hand/HintCursorMechanicResolver.h"

#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/hints/offers/RewardedVideoHintController.h"
#include "game/hints/usage/HintUsageResolver.h"
#include "game/rewards/inventory/InventoryController.h"

namespace
{
// From the weakest to the strongest.
constexpr std::array HintsByCoins{HintType::Hint1, HintType::Hint2, HintType::Hint3};

// The index in HintsByCoins of the helper that suits this number of words left.
int GetTargetHintByWordsCondition(int wordsCount)
{
    return wordsCount == 1 ? 0 : wordsCount == 2 || wordsCount == 3 ? 1 : 2;
}
}

HintType HintCursorMechanicResolver::DefineTargetHint(int coinsCount, int unGuessedWordsCount) const
{
    std::vector<HintType> hints = DefineStoredHints();
    if (hints.empty())
        hints = DefineHintsAmongPurchased(coinsCount);
    return hints.empty() ? DefineHintsWhenCantPurchaseHint(unGuessedWordsCount)
                         : DefineHintByWordsCondition(hints, unGuessedWordsCount);
}

std::vector<HintType> HintCursorMechanicResolver::DefineStoredHints() const
{
    std::vector<HintType> held;
    for (const HintType hint : HintsByCoins)
        if (_strategies.IsHintUnlocked(hint) && _inventory.GetItemAmount(ItemToHintTypeAdapter::ConvertBack(hint)) > 0)
            held.push_back(hint);
    return held;
}

std::vector<HintType> HintCursorMechanicResolver::DefineHintsAmongPurchased(int coinsCount) const
{
    std::vector<HintType> affordable;
    for (const HintType hint : HintsByCoins)
        if (_strategies.IsHintUnlocked(hint) && _strategies.GetHintCost(hint) <= coinsCount)
            affordable.push_back(hint);
    return affordable;
}

HintType HintCursorMechanicResolver::DefineHintsWhenCantPurchaseHint(int wordsCount) const
{
    if (_strategies.IsHintUnlocked(HintType::ByRewardVideo) && _video.IsRewardedHintAvailable())
        return HintType::ByRewardVideo;
    return DefineHintByWordsCondition({HintsByCoins.begin(), HintsByCoins.end()}, wordsCount);
}

// Takes the most suitable helper, else the next weaker one, else the next stronger one.
HintType HintCursorMechanicResolver::DefineHintByWordsCondition(
    const std::vector<HintType>& available, int wordsCount) const
{
    const int preferred = GetTargetHintByWordsCondition(wordsCount);
    for (int i = preferred; i >= 0; --i)
        if (IsHintAvailable(HintsByCoins[size_t(i)], available))
            return HintsByCoins[size_t(i)];
    for (size_t i = size_t(preferred) + 1; i < HintsByCoins.size(); ++i)
        if (IsHintAvailable(HintsByCoins[i], available))
            return HintsByCoins[i];
    return HintType::None;
}

bool HintCursorMechanicResolver::IsHintAvailable(HintType hint, const std::vector<HintType>& available) const
{
    return _strategies.IsHintUnlocked(hint) && std::ranges::find(available, hint) != available.end();
}
