#include "game/play/panel/ControlPanel.h"

#include "engine/app/App.h"
#include "engine/layout/LayoutElement.h"
#include "services/device/Device.h"

#include <cmath>

namespace
{
// On phones and tablets.
constexpr float MinHeights[] = {816, 816};
constexpr float ShrunkScale = 0.85f;
}

ControlPanel& ControlPanel::Build(Node& parent)
{
    Node& root = parent.AddNode("ControlPanel", Place::BottomRow(DesignHeight));
    root.Add<LayoutElement>(LayoutOptions{.MinHeight = DesignHeight});
    auto& panel = root.Add<ControlPanel>();
    panel._content = root.AddNode("Content", Place::Center({1080, DesignHeight}));
    return panel;
}

void ControlPanel::UpdateMinHeight()
{
    SetCategory(GetDeviceCategory(_app->WindowSize(), _device->DotsPerInch));
}

void ControlPanel::SetCategory(DeviceCategory category)
{
    const bool isChanged = std::exchange(_category, category) != category;
    UpdateLayoutElement();
    if (isChanged)
        OnDeviceCategoryChanged(category);
}

void ControlPanel::UpdateLayoutElement()
{
    Find<LayoutElement>()->SetMinHeight(MinHeights[size_t(_category)] * std::lerp(1.f, ShrunkScale, _shrinkFraction));
}

void ControlPanel::SetShrinkFraction(float fraction)
{
    _shrinkFraction = fraction;
    UpdateMinHeight();
}

void ControlPanel::OnResize()
{
    UpdateMinHeight();
    const Vec2 size = GetNode().Size();
    const float scale = size.Y / DesignHeight;
    if (scale <= 0)
        return;
    _content->SetScale(scale);
    _content->SetSize(size * (1 / scale));
}
