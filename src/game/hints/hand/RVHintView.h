#pragma once

#include "game/levels/HintType.h"
#include "kit/widgets/pools/UIElementsPool.h"

class RewardVideoButton;
class WordCharacterController;

class RVHintViewAnimator : public Component
{
public:
    void AnimateShow();
};

// A badge on a closed letter: a video opens it.
class RVHintView : public PoolableUIElement
{
public:
    static RVHintView& Build(Node& parent);

    void Setup(
        HintType hintType, WordCharacterController& wordCharacterController, const Callback<>& onClick,
        const Callback<HintType>& onRewardedComplete);

    // Also true for the slot of a crossing word that shares the letter.
    bool IsSameCharacter(const WordCharacterController& wordCharacterController) const;
    WordCharacterController& GetWordCharacterControoler() const { return *_wordCharacterController; }

    void OnSetup() override { _animator->AnimateShow(); }
    void OnReset() override;

private:
    Ref<RVHintViewAnimator> _animator;
    Ref<RewardVideoButton> _rewardVideoButton;
    Ref<Node> _jellyfish;
    Ref<WordCharacterController> _wordCharacterController;
};
