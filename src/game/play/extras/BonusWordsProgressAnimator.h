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

    // Raised at every step while the bar moves, with its fill from 0 to 1.
    Event<float> OnFillBarChanged;
    float BarFillAmount() const { return _fill; }
    void SetBarFillAmount(float fill);

    // False hides the bottle, which new players see only from the first extra word on.
    void SetInitialScale(bool isMaximized);
    void PlayMaximazeElementAnimation();
    // A spark flies from the word to the bottle. With isRebound it bounces off, because the bottle is full.
    Sequence PlayCollectEnergyAnimation(Vec2 spawnPosition, bool isRebound, Callback<> onComplete);

    void UpdateSliderAnimate(float targetValue);
    void ResetSliderAnimate();
    void PlayPulseAnimation();
    void StopPulseAnimation();
    // Shows a word for a moment. If the same word is still shown, it is not restarted.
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
