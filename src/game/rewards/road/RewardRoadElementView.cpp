#include "game/rewards/road/RewardRoadElementView.h"

#include "game/rewards/road/RewardRoadPlayerSettings.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>

namespace
{
// More coins make a larger heap.
std::string RoadRewardPicture(const RoadRewardModel& reward)
{
    if (reward.Item != ContainerItemType::Coins)
        return InventoryItemsSpriteConfig::GetSpriteOrNone(reward.Item);
    return reward.Count >= 100 ? "items/coins-5" : reward.Count >= 10 ? "items/coins-2" : "items/coins-1";
}
}

RewardRoadElementView& RewardRoadElementView::Build(Node& parent, const Place& place, WaySides side)
{
    Node& root = parent.AddNode("Step", place);
    auto& view = root.Add<RewardRoadElementView>();
    view.AddArrow(side);
    AddImage(root, Place::Fill(0, 8, 0, -8), "panels/plain", view._config.ShadowColor);
    view._backgroundImage = AddImage(root, Place::Fill(), "panels/plain");
    view._foregroundImage = AddImage(root, Place::Fill(8, 8, 8, 8), "panels/plain");
    view._foregroundImage->SetCornerScale(0.75f);

    const float width = std::min(place.SizeDelta.X - 40, 320.f);
    view._headerImage = AddImage(root, Place::Bottom({width, 76}, 20), "panels/plain");
    view._headerImage->SetCornerScale(0.6f);
    view._headerText = AddLabel(view.Header(), Place::Fill(8, 0, 8, 0), Style::CardTitle, "", Colors::White);
    view._headerText->GetNode().SetName("Price");
    view._videoImage = AddImage(view.Header(), Place::Center({56, 56}), "glyphs/video");
    view._doneImage =
        AddImage(root, Place::Center({76, 76}, {0, 56 - place.SizeDelta.Y / 2}), "map/node-done").GetNode();

    view._iconImage = AddImage(root, Place::Top({136, 136}, 20), "");
    view._countText = AddLabel(root, Place::Top({200, 52}, 152), Style::Counter);
    view._lockImage =
        AddImage(root, Place::Center({60, 60}, place.SizeDelta * 0.5f - Vec2{16, 16}), "map/lock-mark").GetNode();
    return view;
}

// The arrow is in the middle of the gap to the next step.
void RewardRoadElementView::AddArrow(WaySides side)
{
    constexpr float distance = 32;
    const Vec2 reach = GetNode().Size() * 0.5f + Vec2{distance, distance + 4};
    const auto add = [&](Vec2 position, const char* picture)
    { _arrow = AddImage(GetNode(), Place::Center({52, 52}, position), picture); };
    if (side == WaySides::Bottom)
        add({0, -reach.Y}, "glyphs/down");
    else if (side == WaySides::Left)
        add({-reach.X, 0}, "glyphs/back");
    else
        add({reach.X, 0}, side == WaySides::Right ? "glyphs/forward" : "");
}

Node& RewardRoadElementView::Icon() const
{
    return _iconImage->GetNode();
}

Node& RewardRoadElementView::Header() const
{
    return _headerImage->GetNode();
}

void RewardRoadElementView::SetupView(RoadElementState state, const RoadRewardModel& reward, bool isLast)
{
    _rewardType = reward.Type;
    _iconImage->SetPicture(RoadRewardPicture(reward));
    _countText->SetText(std::to_string(reward.Count));
    _countText->GetNode().SetActive(reward.Count > 1);
    Icon().SetPosition({0, reward.Count > 1 ? -20.f : -40.f});
    _arrow->GetNode().SetActive(!isLast);
    _videoImage->GetNode().SetActive(reward.Type == RoadRewardType::Rewarded);
    SetText(*_headerText, reward.Type == RoadRewardType::Free ? "Common.Free" : "");
    SwitchState(state);
}

void RewardRoadElementView::SwitchState(RoadElementState state)
{
    _state = state;
    const RewardRoadElementColors& colors = _config.GetColors(state);
    _arrow->SetColor(colors.BackgroundColor);
    _backgroundImage->SetColor(colors.BackgroundColor);
    _foregroundImage->SetColor(colors.ForegroundColor);
    _headerImage->SetColor(colors.HeaderColor);
    _countText->SetColor(colors.TextColor);
    _iconImage->SetGrey(state == RoadElementState::Closed);
    Header().SetActive(state != RoadElementState::Completed);
    _doneImage->SetActive(state == RoadElementState::Completed);
    _lockImage->SetActive(state == RoadElementState::Closed);
    SetRewardedVideoAvailable(true);
}

void RewardRoadElementView::SetRewardedVideoAvailable(bool isAvailable)
{
    if (_rewardType == RoadRewardType::Rewarded && _state == RoadElementState::Opened)
        _headerImage->SetColor(isAvailable ? _config.RewardedVideoColor : _config.RewardedVideoUnavailableColor);
}

void RewardRoadElementView::UpdatePrice(const std::string& price)
{
    if (_rewardType == RoadRewardType::InApp)
        SetText(*_headerText, price);
}
