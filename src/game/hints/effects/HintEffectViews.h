#pragma once

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Image;
class TrailView;

// A part of a hint's effect, drawn for a slot of StandardSize and scaled to fit others.
class HintEffectView : public PoolableUIElement
{
public:
    static constexpr Vec2 StandardSize{100, 100};
    static constexpr Vec2 StandardScale{1, 1};

    void FitSize(Vec2 size);
    void OnReset() override { Tweens::Kill(this); }
};

// The helper itself, jumping from its button to the letter.
class HintUseMissileView : public HintEffectView
{
public:
    static HintUseMissileView& Build(Node& parent);

    void SetPicture(std::string picture);
    // Both positions are world coordinates.
    Sequence PlayAnimation(Vec2 startPosition, Vec2 targetPosition);

    void OnInitialize() override { SetEmitting(false); }
    void OnReset() override;

private:
    void SetEmitting(bool isEmitting);

    Ref<Image> _picture;
    Ref<TrailView> _trail;
    Ref<ParticleView> _sparks;
};

// A bubble that grows over the letter.
class HintUseBubbleView : public HintEffectView
{
public:
    static HintUseBubbleView& Build(Node& parent);

    Sequence PlayAnimation();
};

// A star that twinkles over a letter that has just opened.
class HintCompleteStarView : public HintEffectView
{
public:
    static HintCompleteStarView& Build(Node& parent);

    Sequence PlayAnimation();

private:
    Ref<Node> _star;
    Ref<ParticleView> _sparks;
};

// A glow behind a letter that has just opened.
class HintCompleteLightView : public HintEffectView
{
public:
    static HintCompleteLightView& Build(Node& parent);

    Sequence PlayAnimation();

private:
    Ref<Node> _light;
};
