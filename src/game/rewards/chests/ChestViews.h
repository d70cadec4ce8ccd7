#pragma once

#include "kit/widgets/pools/UIElementsPool.h"

class LightEffect;
class RewardChestMechanicController;

// A small picture of a closed chest from the row, for other screens.
class RewardChestIconView : public Component
{
public:
    static RewardChestIconView& Build(Node& parent, const Place& place);

    void Setup(bool isInAppMode);
};

// The same, for the chest that comes next.
class RewardChestImageView : public RewardChestIconView
{
public:
    static RewardChestImageView& Build(Node& parent, const Place& place);

    void UpdateView();
    void UpdateView(bool isBonus) { Setup(isBonus); }

private:
    Service<RewardChestMechanicController> _chests;
};

// A closed chest that can shine, and that a tutorial hand can point at.
class RewardChestComponentView : public Component
{
public:
    static RewardChestComponentView& Build(Node& parent, const Place& place);

    void SetExtraMode(bool isExtraMode) { _isExtraMode = isExtraMode; }
    void UpdateView();
    void SetLightEffectActive(bool isActive);
    void ShowHandCursor() { _handCursor->SetActive(true); }
    void HideHandCursor() { _handCursor->SetActive(false); }

private:
    Ref<RewardChestIconView> _chest;
    Ref<LightEffect> _light;
    Ref<ParticleView> _sparks;
    Ref<Node> _handCursor;
    bool _isExtraMode = false;
};

// A chest that can be tapped.
class RewardChestComponentController : public PoolableUIElement
{
public:
    static RewardChestComponentController& Build(Node& parent);

    bool IsInteractable = true;
    bool IsExtra() const { return _isExtra; }

    void Setup(bool isExtra, Callback<> onClick);
    void SetHandCursorVisible(bool isVisible);

private:
    void OnClick();

    Callback<> _onClick;
    bool _isExtra = false;
};

// Sparks that rise around something precious of this size, for as long as they play.
ParticleView& AddChestSparks(Node& parent, float size);
