#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// What a tap on a letter opens when the player chooses.
class IUserChooseHintApplyOverride
{
public:
    virtual ~IUserChooseHintApplyOverride() = default;

    virtual HintLetters OverrideUsedHint(const HintLevel& level, const HintWords& board, const HintLetter& tapped) = 0;
    // A tap that would open nothing is refused.
    virtual bool CanUseHintOn(const HintLevel& level, const HintWords& board, const HintLetter& tapped) const = 0;
};

// That letter.
class EmptyUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    HintLetters OverrideUsedHint(const HintLevel&, const HintWords&, const HintLetter& tapped) override
    {
        return {tapped};
    }

    bool CanUseHintOn(const HintLevel&, const HintWords&, const HintLetter& tapped) const override
    {
        return !tapped.Info().IsCharacterOpen;
    }
};

// Its whole word.
class FullWordUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    HintLetters OverrideUsedHint(const HintLevel&, const HintWords&, const HintLetter& tapped) override
    {
        return HintStrategyHelper::HiddenLetters(*tapped.Word);
    }

    bool CanUseHintOn(const HintLevel&, const HintWords&, const HintLetter& tapped) const override
    {
        return tapped.Word->HasHiddenCharacter();
    }
};

// The longer one of the words through that cell that are still to be found. Only in crosswords.
class CrosswordFullWordUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    explicit CrosswordFullWordUserChooseHintOverride(Random& random) : _random(random) {}

    HintLetters OverrideUsedHint(const HintLevel& level, const HintWords& board, const HintLetter& tapped) override;
    bool CanUseHintOn(const HintLevel& level, const HintWords& board, const HintLetter& tapped) const override;

private:
    Random& _random;
};
