#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// Decides which letters open when the player taps one.
class IUserChooseHintApplyOverride
{
public:
    virtual ~IUserChooseHintApplyOverride() = default;

    virtual HintLetters OverrideUsedHint(const HintLevel& level, const BoardWords& board, const HintLetter& tapped) = 0;
    // False when the tap would open nothing.
    virtual bool CanUseHintOn(const HintLevel& level, const BoardWords& board, const HintLetter& tapped) const = 0;
};

// Opens the tapped letter.
class EmptyUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    HintLetters OverrideUsedHint(const HintLevel&, const BoardWords&, const HintLetter& tapped) override
    {
        return {tapped};
    }

    bool CanUseHintOn(const HintLevel&, const BoardWords&, const HintLetter& tapped) const override
    {
        return !tapped.Info().IsCharacterOpen;
    }
};

// Opens the whole word of the tapped letter.
class FullWordUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    HintLetters OverrideUsedHint(const HintLevel&, const BoardWords&, const HintLetter& tapped) override
    {
        return HintStrategyHelper::HiddenLetters(*tapped.Word);
    }

    bool CanUseHintOn(const HintLevel&, const BoardWords&, const HintLetter& tapped) const override
    {
        return tapped.Word->HasHiddenCharacter();
    }
};

// Opens the longest unfinished word through the tapped cell. Works only in crosswords.
class CrosswordFullWordUserChooseHintOverride : public IUserChooseHintApplyOverride
{
public:
    explicit CrosswordFullWordUserChooseHintOverride(Random& random) : _random(random) {}

    HintLetters OverrideUsedHint(const HintLevel& level, const BoardWords& board, const HintLetter& tapped) override;
    bool CanUseHintOn(const HintLevel& level, const BoardWords& board, const HintLetter& tapped) const override;

private:
    Random& _random;
};
