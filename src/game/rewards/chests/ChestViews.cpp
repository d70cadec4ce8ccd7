#include "game/rewards/chests/ChestViews.h"

#include "engine/controls/ClickArea.h"
#include "game/rewards/chests/ChestLook.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/effects/LightEffect.h"
#include "kit/widgets/Shapes.h"

RewardChestIconView& RewardChestIconView::Build(Node& parent, const Place& place)
{
    return AddImage(parent, place, RewardConfig::CommonRewardConfig.Closed).GetNode().Add<RewardChestIconView>();
}

void RewardChestIconView::Setup(bool isInAppMode)
{
    Find<Image>()->SetPicture(RewardConfig::GetRewardConfig(isInAppMode).Closed);
}

RewardChestImageView& RewardChestImageView::Build(Node& parent, const Place& place)
{
    return AddImage(parent, place, RewardConfig::CommonRewardConfig.Closed).GetNode().Add<RewardChestImageView>();
}

void RewardChestImageView::UpdateView()
{
    UpdateView(_chests->IsCurrentChestBonus());
}

RewardChestComponentView& RewardChestComponentView::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Chest", place);
    auto& view = node.Add<RewardChestComponentView>();
    view._light = LightEffect::AddTo(node, Place::Center(place.SizeDelta * 2));
    view._chest = RewardChestIconView::Build(node, Place::Fill());
    view._sparks = AddChestSparks(node, place.SizeDelta.X);
    view._handCursor = AddTutorialCursor(node, Place::Center({})).GetNode();
    view.SetLightEffectActive(false);
    view.HideHandCursor();
    return view;
}

void RewardChestComponentView::UpdateView()
{
    const Color effect = RewardConfig::GetRewardConfig(_isExtraMode).Effect;
    _chest->Setup(_isExtraMode);
    _light->Setup(effect);
    _sparks->SetColor(effect);
}

void RewardChestComponentView::SetLightEffectActive(bool isActive)
{
    _light->GetNode().SetActive(isActive);
    _sparks->GetNode().SetActive(isActive);
    if (isActive)
        _sparks->Play();
}

RewardChestComponentController& RewardChestComponentController::Build(Node& parent)
{
    Node& node = RewardChestComponentView::Build(parent, Place::Center({160, 160})).GetNode();
    auto& chest = node.Add<RewardChestComponentController>();
    node.Add<ClickArea>().OnClick.Add(&chest, &RewardChestComponentController::OnClick);
    return chest;
}

void RewardChestComponentController::Setup(bool isExtra, Callback<> onClick)
{
    _isExtra = isExtra;
    _onClick = std::move(onClick);
    Find<RewardChestComponentView>()->SetExtraMode(isExtra);
    Find<RewardChestComponentView>()->UpdateView();
}

void RewardChestComponentController::SetHandCursorVisible(bool isVisible)
{
    if (isVisible)
        Find<RewardChestComponentView>()->ShowHandCursor();
    else
        Find<RewardChestComponentView>()->HideHandCursor();
}

void RewardChestComponentController::OnClick()
{
    if (IsInteractable)
        _onClick();
}

ParticleView& AddChestSparks(Node& parent, float size)
{
    const ParticleStyle style{
        .Rate = 7,
        .ShapeSize = {size * 1.2f, size * 0.7f},
        .Life = {0.9f, 1.6f},
        .Speed = {size * 0.1f, size * 0.3f},
        .Direction = {50, 130},
        .Size = {size * 0.07f, size * 0.15f},
        .EndScale = 0.4f,
        .FadeIn = 0.25f};
    return parent.AddNode("Sparks", Place::Center({})).Add<ParticleView>(style);
}
