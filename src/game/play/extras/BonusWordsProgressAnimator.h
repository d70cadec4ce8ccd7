#pragma once

#include "engine/drawing/shapes/ArcView.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"

class EffectsPool;
class SoundManager;
class UIElementsPool;

// Moves the bottle of extra words, and what flies into it.
class BonusWordsProgressAnimator : public Component
{
public:
    struct Parts
    {
        Ref<Node> Bottle;
        Ref<Node> Light;
        Ref<ArcView> Bar;
        Ref<Node> Tip;
        Ref<Label> TipText;
    };
    explicit BonusWordsProgressAnimator(Parts parts) : _parts(std::move(parts)) {}

    // Each step of a moving bar, 0 to 1.
    Event<float> OnFillBarChanged;
    float BarFillAmount() const { return _fill; }
    void SetBarFillAmount(float fill);

    // A new player sees the bottle with the first extra word.
    void SetInitialScale(bool isMaximized);
    void PlayMaximazeElementAnimation();
    // A spark flies from the word to the bottle, or falls off when that is full.
    Sequence PlayCollectEnergyAnimation(Vec2 spawnPosition, bool isRebound, Callback<> onComplete);

    void UpdateSliderAnimate(float targetValue);
    void ResetSliderAnimate();
    // Until it is stopped.
    void PlayPulseAnimation();
    void StopPulseAnimation();
    // Shows a word for a moment. The same one is left to finish.
    void ShowTip(const std::string& word);

    void OnDisable() override;

private:
    void OnEnergyArrived();
    void MoveBar(float targetValue, float seconds);

    const Parts _parts;
    Service<UIElementsPool> _pool;
    Service<EffectsPool> _effects;
    Service<SoundManager> _sounds;
    float _fill = 0;
    bool _isMaximized = true;
    Tween _filling;
    Tween _pulse;
    Tween _tip;
};
