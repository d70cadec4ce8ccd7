#include "game/play/panel/AdBannerPanel.h"

#include "engine/layout/LayoutElement.h"
#include "engine/nodes/Scene.h"
#include "game/advertising/AdsController.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/panel/ControlPanel.h"
#include "game/play/scenery/LevelScenery.h"

namespace
{
constexpr float MinCellSize = 64;
constexpr float GlideSeconds = 0.3f;
}

AdBannerPanel& AdBannerPanel::Build(Node& layout)
{
    Node& node = layout.AddNode("Banner");
    node.Add<LayoutElement>(LayoutOptions{.MinHeight = 0});
    return node.Add<AdBannerPanel>();
}

void AdBannerPanel::Construct(LevelEvents& events)
{
    _ads->Banner().OnVisibleChanged.Add(this, &AdBannerPanel::OnBannerVisibleChanged);
    events.OnLevelStart.Add(this, &AdBannerPanel::UpdateReservedSpace);
}

// A banner may come at any time: then the panel glides to its new place.
void AdBannerPanel::OnBannerVisibleChanged(bool isVisible)
{
    if (!isVisible)
        return;
    const bool wasReserved = _isSpaceReserved;
    UpdateReservedSpace();
    if (wasReserved)
        return;
    SetReservedSpace(0);
    _gliding = Tween::Value(this, 0, 1, GlideSeconds, &AdBannerPanel::SetReservedSpace).SetEase(Ease::OutCubic);
}

void AdBannerPanel::UpdateReservedSpace()
{
    const bool isVisible = _ads->Banner().IsVisible();
    if (!std::exchange(_isSpaceReserved, isVisible) && !isVisible)
        return;
    _gliding.Kill();
    _shrinksPanel = false;
    SetReservedSpace(isVisible ? 1 : 0);
    _shrinksPanel = isVisible && _board->CellSize().Y < MinCellSize;
    if (_shrinksPanel)
        SetReservedSpace(1);
}

void AdBannerPanel::SetReservedSpace(float fraction)
{
    Find<LayoutElement>()->SetMinHeight(Height * fraction);
    _panel->SetShrinkFraction(_shrinksPanel ? fraction : 0);
    GetNode().GetScene().Layout(*GetNode().Parent());
    // The shore stays on the upper edge of the panel.
    const float rise = Height * fraction + _panel->GetNode().Size().Y - ControlPanel::DesignHeight;
    _scenery->GetNode().SetPlace(Place::Fill(0, 0, 0, rise));
}
