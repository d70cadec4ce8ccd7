#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/LetterBubbles.h"
#include "game/events/letters/octopus/OctopusCharacterEventMechanicView.h"

// Chooses the word on which the octopus starts. Its length is the most common one among the words that the octopus can
// walk through before the level is over.
std::optional<int> ChooseOctopusWord(const std::vector<BoardWord>& words, Random& random);

// An octopus that moves to the next closed letter of its word whenever the player finds another word. When its letter
// opens, it opens the same letter in all remaining words.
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
    // Past the end of the word while the octopus walks off.
    BoardIndex _octopusBoardIndex;
    // The letters to which the bubbles fly. Not set until the octopus is caught.
    std::optional<std::vector<BoardIndex>> _targets;
};
