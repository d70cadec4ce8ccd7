#pragma once

#include "base/events/Callback.h"
#include "game/hints/HintUsedInfo.h"
#include "kit/texts/Phrase.h"

class LevelInfo;
class Node;
class WordsListController;

struct HintUseInfo
{
    const LevelInfo* Level = nullptr;
    WordsListController* Words = nullptr;
    // Where the hint's animation starts.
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
    // True while a use waits for the player to tap a letter.
    virtual bool IsChoosing() const { return false; }
    // The letters that a use would open now. Selectors that take turns move on, just as in a real use.
    virtual std::vector<HintAffectedCharacterInfo> GetCharactersForHint(
        const WordsListController& words, const LevelInfo& level) = 0;
    // Forgets earlier uses. Called at the start of each level.
    virtual void Reset() = 0;
};
