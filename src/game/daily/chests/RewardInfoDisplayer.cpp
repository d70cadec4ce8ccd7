#include "game/daily/chests/RewardInfoDisplayer.h"

#include "engine/input/InputController.h"
#include "engine/layout/LineGroup.h"
#include "engine/nodes/Scene.h"
#include "game/daily/chests/RewardClaimer.h"
#include "game/daily/chests/RewardTargetController.h"
#include "game/daily/collections/CollectionsController.h"
#include "kit/sound/AudioName.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/PanePrizeItemView.h"

RewardInfoDisplayer& RewardInfoDisplayer::Build(Node& frame)
{
    Node& panel = AddTipBelow(frame, Place::Bottom({400, 216}, -232), 0).GetNode();
    panel.SetName("ChestPreview");
    panel.SetActive(false);
    auto& displayer = frame.Add<RewardInfoDisplayer>();
    displayer._panel = panel;
    displayer._arrow = panel.Children().front().get();
    displayer._items = panel.AddNode("Items", Place::Fill(0, 0, 0, 8));
    displayer._items->Add<HorizontalGroup>(LineSettings{.Spacing = 16});
    return displayer;
}

void RewardInfoDisplayer::ShowRewardsInfo(RewardTargetController* target)
{
    if (_target == target)
        return;
    Hide();
    // The tap that opens the preview is over by now, so it does not close it again.
    _input->OnTouchEvent.Add(this, &RewardInfoDisplayer::HideRewardsInfo);
    _target = target;
    _panel->SetActive(true);
    CreateRewardItems(*target);
    _sounds->PlaySound(AudioName::ButtonAquarium);
}

void RewardInfoDisplayer::CreateRewardItems(const RewardTargetController& target)
{
    if (!_collections->IsAllCollectionsCollected())
        AddItem().Setup("icons/gift", 1);
    for (const auto& [kind, amount] : _generator->GetRewards(target.ChestId()))
        AddItem().Setup(kind, amount);

    const float width = float(_items->Children().size()) * (PanePrizeItemView::Size.X + 16) + 48;
    const float half = std::max(0.f, (GetNode().Size().X - width) / 2);
    const float chest = GetNode().WorldToLocal(target.GetNode().WorldCenter()).X;
    const float x = std::clamp(chest, -half, half);
    _panel->SetSize({width, _panel->Size().Y});
    _panel->SetPosition({x, _panel->Position().Y});
    _arrow->SetPosition({width / 2 + chest - x, _arrow->Position().Y});
}

PanePrizeItemView& RewardInfoDisplayer::AddItem()
{
    return GetNode().GetScene().Create<PanePrizeItemView>(*_items);
}

void RewardInfoDisplayer::HideRewardsInfo()
{
    Hide();
    _sounds->PlaySound(AudioName::ButtonClose);
}

void RewardInfoDisplayer::Hide()
{
    _input->OnTouchEvent.Remove(this, &RewardInfoDisplayer::HideRewardsInfo);
    _target = nullptr;
    _panel->SetActive(false);
    _items->DestroyChildren();
}
