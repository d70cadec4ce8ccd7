#include "game/play/panel/AdBannerPanel.h"

#include "engine/layout/LayoutElement.h"
#include "engine/nodes/Scene.h"
#include "game/advertising/AdsController.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/LevelEvents.h"
#include "game/play/panel/ControlPanel.h"
#include "game/play/scenery/LevelScenery.h"

namespace
{
constexpr float MinCellSize = 64;
}

AdBannerPanel& AdBannerPanel::Build(Node& layout)
{
    Node& node = layout.AddNode("Banner");
    node.Add<LayoutElement>(LayoutWish{.MinHeight = 0});
    return node.Add<AdBannerPanel>();
}

void AdBannerPanel::Construct(
    AdsController& ads, ControlPanel& panel, WordsBoardController& board, LevelScenery& scenery, LevelEvents& events)
{
    _ads = &ads;
    _panel = panel;
    _board = board;
    _scenery = scenery;
    ads.Banner().OnVisibleChanged.Add(this, &AdBannerPanel::OnBannerVisibleChanged);
    events.OnLevelStart.Add(this, &AdBannerPanel::MakeRoom);
}

void AdBannerPanel::OnBannerVisibleChanged(bool isVisible)
{
    if (isVisible)
        MakeRoom();
}

void AdBannerPanel::MakeRoom()
{
    const bool isVisible = _ads->Banner().IsVisible();
    if (!std::exchange(_hasRoom, isVisible) && !isVisible)
        return;
    Scene& scene = GetNode().GetScene();
    const Node& layout = *GetNode().Parent();
    Find<LayoutElement>()->SetMinHeight(isVisible ? Height : 0);
    _panel->SetShrunk(false);
    scene.Layout(layout);
    _panel->SetShrunk(isVisible && _board->CellSize().Y < MinCellSize);
    scene.Layout(layout);
    // The shore stays on the upper edge of the panel.
    const float rise = isVisible ? Height + _panel->GetNode().Size().Y - ControlPanel::DesignHeight : 0;
    _scenery->GetNode().SetPlace(Place::Fill(0, 0, 0, rise));
}
