#pragma once

#include "base/tasks/Task.h"
#include "game/hints/IHintStrategy.h"
#include "kit/widgets/pools/UIElementsPool.h"

class HintEffectView;
class InputController;
class LevelEvents;
struct HintAnimationTypeState;

// Brings a hint to one letter: a flight or a bubble during which nothing can be touched, then a moment of light.
// It ends with its level.
class HintEffect : public PoolableUIElement
{
public:
    static HintEffect& Build(Node& parent);
    void Construct(LevelEvents& events);

    // Marks the letters as paid and starts an effect for each. Whoever takes the payment has to save the board.
    static void OpenLetters(
        UIElementsPool& pool, const HintUseInfo& hintUseInfo, const std::vector<HintAffectedCharacterInfo>& letters);

    // onActivate opens the letter, onComplete runs when the effect has ended. Without a hint type both run at once.
    Task<> HintAnimation(HintUseInfo hintUseInfo, Ref<Node> slot, Callback<> onActivate, Callback<> onComplete);

    void OnReset() override;

private:
    Task<> HintAnimationMissile(HintUseInfo hintUseInfo, Ref<Node> slot);
    Task<> HintAnimationBubble(Ref<Node> slot);
    Task<> Shine(Ref<Node> slot);
    template <class T>
    T& AddView(Node& parent, const Node& slot);
    void ReturnViews();

    Service<InputController> _input;
    Service<const HintAnimationTypeState> _animation;
    std::vector<Ref<HintEffectView>> _views;
};
