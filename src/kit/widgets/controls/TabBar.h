#pragma once

#include "engine/controls/Toggle.h"
#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// A tab rises on a panel of its own while it is chosen.
class TabLook : public Component
{
public:
    TabLook(Image& panel, Image& icon, Label& label) : _panel(panel), _icon(icon), _label(label) {}
    void OnCreate() override;
    void OnResize() override;

    Image& Icon() const { return *_icon; }
    Label& Text() const { return *_label; }

private:
    void Show();
    void OnValueChanged();

    Ref<Image> _panel;
    Ref<Image> _icon;
    Ref<Label> _label;
    Tween _rising;
};

// The bar at the lower edge of the screen, a toggle group. Its tabs share the width.
Node& AddTabBar(Node& parent);
Toggle& AddTab(Node& bar, std::string icon, Phrase phrase, bool isOn = false);
