#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/fishes/FishViews.h"
#include "game/events/letters/SoundOnce.h"

#include <map>

// Two fishes on a letter. When the letter opens, they swim up and down its column and open the letters that they pass.
class FishesEventMechanicController : public BaseEventMechanicController
{
public:
    void SetupLevelMechanic() override;
    void SetupCharacterMechanic(WordCharacterController& letter) override { SpawnFishes(letter); }
    void LevelClear() override;

private:
    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;
    void SpawnFishes(WordCharacterController& letter);
    void ActivateMechanic(WordCharacterController& source);
    std::vector<WordCharacterController*> GetPathCharactersControllers(int direction, BoardIndex start) const;
    void OnCharacterPassed(WordCharacterController* letter);

    PoolRef<FishesCharacterEventMechanicView> _fishesView;
    BoardIndex _fishesBoardIndex;
    // The letters on the way of each fish, keyed by its direction. Empty until the fishes' own letter is open.
    std::map<int, std::vector<WordCharacterController*>> _paths;
    std::vector<PoolRef<MovableFishEventMechanicView>> _movableFishes;
    SoundOnce _letterSound;
};
