#pragma once

#include "base/events/Callback.h"
#include "game/hints/HintUsedInfo.h"
#include "kit/texts/Phrase.h"

class LevelInfo;
class Node;
class WordsListController;

// What one use of a hint needs to know.
struct HintUseInfo
{
    const LevelInfo* Level = nullptr;
    WordsListController* Words = nullptr;
    // Where its flight begins.
    Ref<Node> HintButtonTransform;
    HintType Type = HintType::Hint1;
    bool IsTutorial = false;
    bool IsRewarded = false;
};

// A way to open letters, with its price and its explanation.
class IHintStrategy
{
public:
    virtual ~IHintStrategy() = default;

    virtual int Cost() const = 0;
    virtual bool IsUnlocked() const = 0;
    virtual Phrase TutorialMessage() const = 0;

    // Calls back as soon as the letters are chosen, which is the moment to pay; never when there are none.
    virtual void UseHint(const HintUseInfo& hintUseInfo, const Callback<HintUsedInfo>& onHintUsed) = 0;
    // A use waits for the player.
    virtual bool IsChoosing() const { return false; }
    // What a use would open now. Selectors move on as they do in a use.
    virtual std::vector<HintAffectedCharacterInfo> GetCharactersForHint(
        const WordsListController& words, const LevelInfo& level) = 0;
    // Forgets the uses before.
    virtual void Reset() = 0;
};
