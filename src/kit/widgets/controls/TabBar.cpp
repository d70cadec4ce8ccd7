#include "kit/widgets/controls/TabBar.h"

#include "engine/layout/LayoutElement.h"
#include "engine/layout/LineGroup.h"
#include "engine/tweens/Sequence.h"
#include "kit/widgets/PressLook.h"

namespace
{
constexpr float Height = 192;
constexpr float Rise = 24;
constexpr float RiseSeconds = 0.25f;
}

void TabLook::OnCreate()
{
    Find<Toggle>()->OnValueChanged.Add(this, &TabLook::OnValueChanged);
    Show();
}

void TabLook::OnValueChanged()
{
    _rising.Kill();
    Show();
    if (!Find<Toggle>()->IsOn())
        return;
    Sequence rising;
    for (const auto& part : {_panel, _icon})
    {
        const Vec2 place = part->GetNode().Position();
        part->GetNode().SetPosition(place - Vec2{0, Rise});
        rising.Join(Tween::Move(part, place, RiseSeconds).SetEase(Ease::OutBack));
    }
    _rising = rising;
}

void TabLook::Show()
{
    const bool isOn = Find<Toggle>()->IsOn();
    _panel->GetNode().SetActive(isOn);
    _panel->GetNode().SetPlace(Place::Top({192, 180}, -36));
    _icon->GetNode().SetPlace(isOn ? Place::Top({104, 104}, -18) : Place::Top({80, 80}, 12));
    OnResize();
    _label->SetStyle(isOn ? Style::TabLabelActive : Style::TabLabel);
    _label->SetColor(isOn ? Colors::White : Colors::InkSoft);
}

// With six tabs, the raised one must not cover the names of its neighbours.
void TabLook::OnResize()
{
    const float width = std::clamp(GetNode().Size().X - 8, 172.f, 192.f);
    _panel->GetNode().SetSize({width, _panel->GetNode().Size().Y});
    _label->GetNode().SetPlace(
        Find<Toggle>()->IsOn() ? Place::Top({width - 12, 40}, 92) : Place::TopRow(40, 98, 10, 10));
}

Node& AddTabBar(Node& parent)
{
    Node& bar = parent.AddNode("TabBar", Place::BottomRow(Height));
    bar.Add<Image>("panels/tab-bar");
    bar.Add<ToggleGroup>();
    bar.Add<HorizontalGroup>(LineSettings{.FillsAcross = true});
    return bar;
}

Toggle& AddTab(Node& bar, std::string icon, Phrase phrase, bool isOn)
{
    Node& node = bar.AddNode(phrase.Text());
    node.Add<LayoutElement>(LayoutOptions{.MinWidth = 0, .Share = 1});
    auto& toggle = node.Add<Toggle>(isOn);
    bar.Find<ToggleGroup>()->Add(toggle);
    Image& panel = AddImage(node, {}, "panels/tab-active");
    Image& picture = AddImage(node, Place::Top({80, 80}, 12), std::move(icon));
    Label& label = AddLabel(node, Place::TopRow(40), Style::TabLabel, std::move(phrase));
    node.Add<TabLook>(panel, picture, label);
    node.Add<PressLook>(picture.GetNode());
    return toggle;
}
