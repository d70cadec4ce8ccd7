#include "game/hints/effects/HintEffect.h"

#include "engine/input/InputController.h"
#include "game/hints/effects/HintAnimationTypeState.h"
#include "game/hints/effects/HintEffectViews.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordController.h"
#include "game/play/board/WordsListController.h"
#include "game/rewards/inventory/InventoryController.h"

HintEffect& HintEffect::Build(Node& parent)
{
    return parent.AddNode("HintEffect").Add<HintEffect>();
}

void HintEffect::Construct(LevelEvents& events)
{
    events.OnLevelClear.Add(this, [](HintEffect& self) { self.Pool().ReturnToPool(self); });
}

void HintEffect::OpenLetters(
    UIElementsPool& pool, const HintUseInfo& hintUseInfo, const std::vector<HintAffectedCharacterInfo>& letters)
{
    for (const HintAffectedCharacterInfo& letter : letters)
    {
        WordCharacterController& slot =
            hintUseInfo.Words->GetShownSlot(*letter.Word->Characters().at(letter.CharIndex));
        slot.Info().IsHintPaid = true;
        const auto open = [used = PoolRef<WordCharacterController>(slot)](WordsListController& words)
        {
            if (used)
                words.ShowHint(used->Info());
        };
        auto& effect = pool.GetFromPool<HintEffect>(slot.GetNode());
        effect.HintAnimation(hintUseInfo, slot.GetNode(), {hintUseInfo.Words, open}, pool.MakeReturnCallback(effect));
    }
}

Task<> HintEffect::HintAnimation(HintUseInfo hintUseInfo, Ref<Node> slot, Callback<> onActivate, Callback<> onComplete)
{
    const HintAnimationType animation =
        hintUseInfo.Type == HintType::None ? HintAnimationType::None : _animation->HintAnimationType;
    const bool onlyOpen = ItemToHintTypeAdapter::IsCellHint(hintUseInfo.Type);
    if (animation != HintAnimationType::None && !onlyOpen)
    {
        _input->Lock(*this);
        if (animation == HintAnimationType::Missile)
            co_await HintAnimationMissile(hintUseInfo, slot);
        else
            co_await HintAnimationBubble(slot);
        ReturnViews();
        _input->Unlock(*this);
    }
    onActivate();
    if (animation != HintAnimationType::None)
        co_await Shine(slot);
    onComplete();
}

Task<> HintEffect::HintAnimationMissile(HintUseInfo hintUseInfo, Ref<Node> slot)
{
    Node& button = *hintUseInfo.HintButtonTransform;
    auto& missile = AddView<HintUseMissileView>(button, *slot);
    missile.SetPicture(InventoryController::GetItemSprite(ItemToHintTypeAdapter::ConvertBack(hintUseInfo.Type)));
    co_await missile.PlayAnimation(button.WorldCenter(), slot->WorldCenter()).Wait(InUseToken());
}

Task<> HintEffect::HintAnimationBubble(Ref<Node> slot)
{
    co_await AddView<HintUseBubbleView>(*slot, *slot).PlayAnimation().Wait(InUseToken());
}

Task<> HintEffect::Shine(Ref<Node> slot)
{
    auto& light = AddView<HintCompleteLightView>(*slot->Parent(), *slot);
    light.GetNode().MoveToBack();
    light.PlayAnimation();
    co_await AddView<HintCompleteStarView>(*slot, *slot).PlayAnimation().Wait(InUseToken());
}

template <class T>
T& HintEffect::AddView(Node& parent, const Node& slot)
{
    T& view = Pool().GetFromPool<T>(slot.WorldCenter(), parent);
    view.FitSize(slot.Size());
    _views.emplace_back(view);
    return view;
}

void HintEffect::ReturnViews()
{
    for (const auto& view : std::exchange(_views, {}))
        Pool().ReturnToPool(*view);
}

void HintEffect::OnReset()
{
    ReturnViews();
    _input->Unlock(*this);
}
