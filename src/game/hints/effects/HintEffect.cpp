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
        ReturnPieces();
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
    auto& missile = TakePiece<HintUseMissileView>(button, *slot);
    missile.SetPicture(InventoryController::GetItemSprite(ItemToHintTypeAdapter::ConvertBack(hintUseInfo.Type)));
    co_await missile.PlayAnimation(button.WorldCenter(), slot->WorldCenter()).Wait(InUseToken());
}

Task<> HintEffect::HintAnimationBubble(Ref<Node> slot)
{
    co_await TakePiece<HintUseBubbleView>(*slot, *slot).PlayAnimation().Wait(InUseToken());
}

Task<> HintEffect::Shine(Ref<Node> slot)
{
    auto& light = TakePiece<HintCompleteLightView>(*slot->Parent(), *slot);
    light.GetNode().MoveToBack();
    light.PlayAnimation();
    co_await TakePiece<HintCompleteStarView>(*slot, *slot).PlayAnimation().Wait(InUseToken());
}

template <class T>
T& HintEffect::TakePiece(Node& parent, const Node& slot)
{
    T& piece = Pool().GetFromPool<T>(slot.WorldCenter(), parent);
    piece.FitSize(slot.Size());
    _pieces.emplace_back(piece);
    return piece;
}

void HintEffect::ReturnPieces()
{
    for (const auto& piece : std::exchange(_pieces, {}))
        Pool().ReturnToPool(*piece);
}

void HintEffect::OnReset()
{
    ReturnPieces();
    _input->Unlock(*this);
}
