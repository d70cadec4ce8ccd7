#include "game/hints/hand/RVHintView.h"

#include "engine/tweens/Tweens.h"
#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/play/board/WordCharacterController.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float BadgeShowSeconds = 0.25f;

// Relative to the slot, so that the badge scales with it.
Place PartOfSlot(Vec2 min, Vec2 max)
{
    return Place::Stretch(min, max);
}
}

void RVHintViewAnimator::AnimateShow()
{
    Tweens::Kill(GetNode());
    GetNode().SetScale(0);
    Tween::Scale(this, 1, BadgeShowSeconds).SetEase(Ease::OutBack);
}

RVHintView& RVHintView::Build(Node& parent)
{
    Node& root = parent.AddNode("CellHint");
    auto& view = root.Add<RVHintView>();
    Node& badge = AddImage(root, Place::Fill(), "panels/slot-extra").GetNode();
    view._animator = badge.Add<RVHintViewAnimator>();
    AddImage(badge, PartOfSlot({0.18f, 0.21f}, {0.82f, 0.85f}), "glyphs/video");
    view._jellyfish = AddImage(badge, PartOfSlot({0.6f, 0.6f}, {1.16f, 1.16f}), "glyphs/disc", Colors::Paper).GetNode();
    AddImage(*view._jellyfish, PartOfSlot({0.12f, 0.12f}, {0.88f, 0.88f}), "icons/hint-jellyfish");

    root.Add<Button>();
    root.Add<ButtonAudioController>(AudioName::ButtonCommon);
    view._rewardVideoButton =
        root.Add<RewardVideoButton>(RewardedPlacements::RewardedHintInCell, DialogNotificationScreen::HeaderOutScreen);
    return view;
}

void RVHintView::Setup(
    HintType hintType, WordCharacterController& wordCharacterController, const Callback<>& onClick,
    const Callback<HintType>& onRewardedComplete)
{
    _wordCharacterController = wordCharacterController;
    GetNode().SetPlace(Place::Fill());
    // Draw the badge above the neighbouring slots, which it overlaps.
    GetNode().SetLayer(Layer::Default, 1);
    _jellyfish->SetActive(hintType == HintType::CellHint3);
    _rewardVideoButton->OnButtonClick.Add(onClick);
    _rewardVideoButton->OnComplete.Add(Callback<>([hintType, onRewardedComplete] { onRewardedComplete(hintType); }));
}

bool RVHintView::IsSameCharacter(const WordCharacterController& wordCharacterController) const
{
    return &_wordCharacterController->Info() == &wordCharacterController.Info();
}

void RVHintView::OnReset()
{
    GetNode().ClearLayer();
    _rewardVideoButton->OnButtonClick.Clear();
    _rewardVideoButton->OnComplete.Clear();
}
