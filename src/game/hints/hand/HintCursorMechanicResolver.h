#pragma once

#include "game/levels/HintType.h"

#include <vector>

class IHintStrategiesService;
class IInventoryController;
class IRewardedVideoHintController;

// Chooses a helper for a player who is stuck: one that they own, else one that they can afford, else the video.
class HintCursorMechanicResolver
{
public:
    HintCursorMechanicResolver(
        const IInventoryController& inventory, const IHintStrategiesService& strategies,
        const IRewardedVideoHintController& video)
        : _inventory(inventory),
          _strategies(strategies),
          _video(video)
    {
    }

    // None while every helper is locked.
    HintType DefineTargetHint(int coinsCount, int unGuessedWordsCount) const;

private:
    std::vector<HintType> DefineStoredHints() const;
    std::vector<HintType> DefineHintsAmongPurchased(int coinsCount) const;
    HintType DefineHintsWhenCantPurchaseHint(int wordsCount) const;
    HintType DefineHintByWordsCondition(const std::vector<HintType>& available, int wordsCount) const;
    bool IsHintAvailable(HintType hint, const std::vector<HintType>& available) const;

    const IInventoryController& _inventory;
    const IHintStrategiesService& _strategies;
    const IRewardedVideoHintController& _video;
};
