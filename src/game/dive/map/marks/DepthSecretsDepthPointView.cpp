#include "game/dive/map/marks/DepthSecretsDepthPointView.h"

#include "game/dive/DepthSecretsAnimationConfigs.h"
#include "kit/effects/Sparks.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr DepthSecretsRewardAnimationConfig BubblePop;
// By reward type.
constexpr std::array RewardSprites{
    "",
    "icons/energy",
    "icons/coin",
    "icons/hint-seahorse",
    "icons/hint-crab",
    "icons/hint-jellyfish",
    "icons/hint-starfish",
    "items/chest-teal"};
}

DepthSecretsRewardBubbleView& DepthSecretsRewardBubbleView::Build(Node& parent)
{
    Node& node = parent.AddNode("Bubble", Place::Center({92, 92}));
    auto& view = node.Add<DepthSecretsRewardBubbleView>();
    view._bubble = AddImage(node, Place::Fill(), "map/bubble");
    view._reward = AddImage(node, Place::Center({60, 60}), "");
    view._reward->SetKeepsProportions(true);
    return view;
}

void DepthSecretsRewardBubbleView::Setup(DepthSecretsRewardType rewardType, Vec2 offset)
{
    RewardType = rewardType;
    GetNode().SetName("Bubble" + EnumName(rewardType));
    GetNode().SetPosition(offset);
    _reward->SetPicture(size_t(rewardType) < RewardSprites.size() ? RewardSprites[size_t(rewardType)] : "");
    _reward->SetAlpha(1);
    _reward->GetNode().SetScale(1);
    _bubble->GetNode().SetScale(1);
}

Sequence DepthSecretsRewardBubbleView::GetBubbleAnimation()
{
    return Sequence()
        .AppendCallback(
            this,
            [](DepthSecretsRewardBubbleView& self) { self._sounds->PlaySound(AudioName::DepthSecretsBubbleReward); })
        .Append(
            Tween::Scale(_bubble, BubblePop.ScaleUpMultiplier, BubblePop.ScaleUpTime).SetEase(BubblePop.ScaleUpEase))
        .AppendCallback(this, &DepthSecretsRewardBubbleView::Sparkle)
        .Append(Tween::Scale(_bubble, 0, BubblePop.ScaleDownTime).SetEase(BubblePop.ScaleDownEase))
        .Join(Tween::Scale(_reward, 0, BubblePop.ScaleUpTime).SetEase(BubblePop.ScaleDownEase))
        .Join(Tween::Alpha(_reward, 0, BubblePop.ScaleDownTime))
        .OnKill(_pool->MakeReturnCallback(*this));
}

void DepthSecretsRewardBubbleView::Sparkle()
{
    _effects->GetFromPool<CollectEnergyEffect>(GetNode().WorldCenter(), *GetNode().Parent());
}

Sequence DepthSecretsRewardBubbleView::DoAnimationWithBubbleAnimation(const Tween& collectAnimation)
{
    return Sequence()
        .AppendCallback(
            this, [](DepthSecretsRewardBubbleView& self) { self._sounds->PlaySound(AudioName::CustomEventItemFly); })
        .Append(GetBubbleAnimation())
        .Insert(BubblePop.ScaleDownTime, collectAnimation);
}

DepthSecretsDepthPointView& DepthSecretsDepthPointView::Build(Node& parent)
{
    Node& node = parent.AddNode("DepthPoint", Place::Box(0, 0, 144, 60));
    auto& view = node.Add<DepthSecretsDepthPointView>();
    view._plate = AddImage(node, Place::Center({}), "");
    view._mark = AddImage(node, Place::Fill(), "map/depth");
    view._depthText = AddLabel(node, Place::Fill(12, 0, 12, 0), Style::CardTitle);
    return view;
}

DepthSecretsDepthPointView& DepthSecretsDepthPointView::Setup(const DepthSecretsDepthPointViewModel& viewModel)
{
    Depth = viewModel.Depth;
    GetNode().SetName("DiveDepth" + std::to_string(Depth));
    GetNode().SetPosition(viewModel.Position);
    SetText(*_depthText, {"Crossword.End.Dialog.Depth", Depth});
    SetState(viewModel.ViewStateType);
    UpdateReward(viewModel.RewardConfig, viewModel.RewardTypes);
    return *this;
}

void DepthSecretsDepthPointView::SetState(DepthSecretsDepthPointViewStateType state)
{
    const bool isPassed = state == DepthSecretsDepthPointViewStateType::Passed;
    _mark->SetPicture(isPassed ? "map/depth-done" : "map/depth");
    _depthText->SetColor(isPassed ? Colors::White : Colors::Ink);
}

void DepthSecretsDepthPointView::UpdateReward(
    const DepthSecretsDepthPointRewardConfig& config, const std::vector<DepthSecretsRewardType>& rewardTypes)
{
    ClearReward();
    _plate->SetPicture(config.Sprite);
    if (!config.Sprite.empty())
        _plate->SetNativeSize();
    _plate->GetNode().SetPosition(config.Offset);
    for (const auto& [type, location] : TupleZip(rewardTypes, config.RewardLocations))
        _rewardViews.emplace_back(&_pool->GetFromPool<DepthSecretsRewardBubbleView>(_plate->GetNode()))
            ->Setup(type, location);
}

DepthSecretsRewardBubbleView* DepthSecretsDepthPointView::PopRewardView(DepthSecretsRewardType rewardType)
{
    const auto found = std::ranges::find(_rewardViews, rewardType, &DepthSecretsRewardBubbleView::RewardType);
    if (found == _rewardViews.end())
        return nullptr;
    DepthSecretsRewardBubbleView* bubble = *found;
    _rewardViews.erase(found);
    return bubble;
}

void DepthSecretsDepthPointView::ClearReward()
{
    for (DepthSecretsRewardBubbleView* bubble : std::exchange(_rewardViews, {}))
        _pool->ReturnToPool(*bubble);
}

void DepthSecretsDepthPointView::OnReset()
{
    ClearReward();
    GetNode().SetName("DepthPoint");
}
