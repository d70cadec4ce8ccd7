#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/LetterBubbles.h"
#include "game/events/letters/octopus/OctopusCharacterEventMechanicView.h"

// The word on which the octopus begins: one of the most common length among those that it can walk through before the
// level is over.
std::optional<int> ChooseOctopusWord(const std::vector<BoardWord>& words, Random& random);

// An octopus steps along its word with every other word that is found. Caught, it opens all letters like its own.
class OctopusEventMechanicController : public BaseEventMechanicController
{
public:
    void OnCreate() override { _bubbles.emplace(Pool(), Words().BoardCanvas()); }
    void SetupLevelMechanic() override;
    void SetupCharacterMechanic(WordCharacterController& letter) override { SpawnOctopus(letter); }
    void LevelClear() override;

private:
    void OnWordFound(SelectWordResult result, const std::string& word, bool isUseHint) override;
    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;
    void SpawnOctopus(WordCharacterController& letter);
    void MoveOctopus();
    void ActivateMechanic(WordCharacterController& source);

    std::optional<LetterBubbles> _bubbles;
    PoolRef<OctopusCharacterEventMechanicView> _usedOctopusView;
    // Behind the end of its word while it walks off.
    BoardIndex _octopusBoardIndex;
    // Once it is caught: the letters that its bubbles go to.
    std::optional<std::vector<BoardIndex>> _targets;
};
