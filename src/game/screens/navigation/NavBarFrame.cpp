#include "game/screens/navigation/NavBarFrame.h"

#include "engine/controls/ScrollView.h"
#include "game/analytics/AppAnalytics.h"

#include <cmath>

NavBarFrame& NavBarFrame::Build(Node& pages, NavBarMenuElementType type)
{
    Node& node = pages.AddNode(EnumName(type) + "Page");
    node.SetMask(true);
    node.Add<NavBarFrameRouterController>();
    return node.Add<NavBarFrame>(type);
}

void NavBarFrame::StartFrame()
{
    if (std::exchange(_isStarted, true))
        return;
    _content = GetNode().FindInSubtree<NavBarFrameContent>();
    Router().UpdateListeners();
    Router().InvokeStartEvent();
}

void NavBarFrame::SetupFrame()
{
    _content->GetNode().SetActive(true);
    Router().InvokeSetupEvent();
}

void NavBarFrame::ActivateFrame()
{
    Router().InvokeActivateEvent();
    if (_isDragging)
        _analytics->TrackTabBarSwipeEvent(Type);
    if (_content->IsLocked())
        _analytics->TrackFrameActivateLockedEvent(Type);
}

void NavBarFrame::UpdateVisibility()
{
    if (_isVisibilityLocked)
        return;
    // A tolerance, because the neighbours of the page in view touch its edge.
    constexpr float touch = 0.5f;
    const Node& viewport = GetNode().FindInAncestors<ScrollView>()->GetNode();
    const float distance = std::abs(GetNode().WorldPosition().X - viewport.WorldPosition().X);
    _content->GetNode().SetActive(distance < viewport.Size().X - touch);
}
