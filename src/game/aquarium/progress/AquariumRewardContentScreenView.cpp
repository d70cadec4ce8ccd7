#include "game/aquarium/progress/AquariumRewardContentScreenView.h"

#include "engine/drawing/pictures/Image.h"
#include "game/rewards/chests/RewardAnimationConfig.h"
#include "kit/effects/swarms/CustomCollectEffect.h"
#include "kit/sound/SoundManager.h"

#include <utility>

void AquariumRewardContentScreenView::SetCustomViewItem(CustomCollectView& view)
{
    _collectView = view.GetNode();
    _collectView->SetParent(CreateSocket());
    _collectView->SetActive(false);
}

Sequence AquariumRewardContentScreenView::PlayCollectHintsAnimation(const RewardEntries& reward)
{
    constexpr float duration = 0.5f;
    const Sequence sequence = ChestFullSpriteContentScreenView::PlayCollectHintsAnimation(reward);
    if (!_collectView)
        return sequence;
    return sequence.AppendCallback(this, &AquariumRewardContentScreenView::ShowCustomItem)
        .Append(
            Tween::Jump(*_collectView, _collectView->Parent()->WorldCenter(), -1, 1, duration).SetEase(Ease::InQuad))
        .Join(Tween::Scale(*_collectView, 1, duration));
}

void AquariumRewardContentScreenView::ShowCustomItem()
{
    _collectView->SetWorldPosition(CentralImage().GetNode().WorldCenter() + RewardAnimationConfig::ChestOpening);
    _collectView->SetScale(RewardAnimationConfig::ScaleInChest);
    _collectView->SetActive(true);
    Sounds().PlaySound(AudioName::CompletionRewardItemFly);
}

void AquariumRewardContentScreenView::OnReset()
{
    if (const Ref<Node> view = std::exchange(_collectView, nullptr))
    {
        view->SetScale(1);
        view->SetParent(*view->OriginalParent(), Node::Keep::ScreenPlace);
    }
    ChestFullSpriteContentScreenView::OnReset();
}
