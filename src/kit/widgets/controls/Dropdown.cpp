#include "kit/widgets/controls/Dropdown.h"

#include "engine/controls/Button.h"
#include "engine/controls/ClickArea.h"
#include "engine/nodes/Scene.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/panels/List.h"

#include <algorithm>

namespace
{
constexpr float OptionHeight = 104;
// Half an option at the end shows that the list can be scrolled.
constexpr float MaxVisibleOptions = 8.5f;
constexpr float OptionsMargin = 16;
constexpr float OptionsGap = 8;
}

Dropdown& AddDropdown(Node& parent, const Place& place)
{
    Node& node = AddImage(parent, place, "panels/field").GetNode();
    node.SetName("Dropdown");
    Label& chosen = AddLabel(node, Place::Fill(36, 0, 92, 0), Style::RowValue, "", Colors::Ink, AlignX::Left);
    chosen.SetFit(TextFit::Ellipsis);
    AddImage(node, Place::Right({48, 48}, 28), "glyphs/down", Colors::InkSoft);
    auto& dropdown = node.Add<Dropdown>(chosen);
    node.Add<Button>().OnClick.Add(&dropdown, &Dropdown::Show);
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return dropdown;
}

void Dropdown::SetOptions(std::vector<std::string> options)
{
    Hide();
    _options = std::move(options);
    SetValueWithoutNotify(0);
}

void Dropdown::SetValue(int index)
{
    const int before = _value;
    SetValueWithoutNotify(index);
    if (_value != before)
        OnValueChanged(_value);
}

void Dropdown::SetValueWithoutNotify(int index)
{
    _value = std::max(0, std::min(index, int(_options.size()) - 1));
    SetText(*_chosen, ChosenText());
}

void Dropdown::Show()
{
    if (_list || _options.empty())
        return;
    // A tap beside the list closes it and reaches nothing else.
    Node& overlay = GetNode().GetScene().Root().AddNode("DropdownList");
    overlay.SetLayer(Layer::Reward);
    overlay.Add<ClickArea>().OnClick.Add(this, &Dropdown::Hide);
    _list = overlay;

    const float height = std::min(float(_options.size()), MaxVisibleOptions) * OptionHeight;
    Node& panel = AddImage(overlay, ListPlace(height + 2 * OptionsMargin), "panels/field").GetNode();
    Node& options =
        AddList(panel, Place::Fill(OptionsMargin, OptionsMargin, OptionsMargin, OptionsMargin), 0).Content();
    for (int index = 0; index < int(_options.size()); ++index)
        AddOption(options, index);
    const float hidden = float(_options.size()) * OptionHeight - height;
    options.SetSizeDelta({0, height + hidden});
    options.SetPosition({0, std::clamp((float(_value) + 0.5f) * OptionHeight - height / 2, 0.f, hidden)});
}

// Places the list below the dropdown, or above it if there is no room.
Place Dropdown::ListPlace(float height) const
{
    const Node& line = GetNode();
    const Rect screen = line.GetScene().Root().Area();
    const Vec2 middle = line.WorldCenter();
    const float distance = (line.Size().Y + height) / 2 + OptionsGap;
    const bool fitsBelow = middle.Y - distance - height / 2 >= screen.Y;
    const float y = fitsBelow ? middle.Y - distance : std::min(middle.Y + distance, screen.Top() - height / 2);
    return Place::Center({line.Size().X, height}, {middle.X, y});
}

void Dropdown::AddOption(Node& list, int index)
{
    const std::string& text = _options[size_t(index)];
    Node& option = list.AddNode(text, Place::TopRow(OptionHeight));
    if (index == _value)
        AddImage(option, Place::Fill(), "panels/plain", Colors::TileWater);
    Label& label = AddLabel(option, Place::Fill(20, 0, 20, 0), Style::RowValue, text, Colors::Ink, AlignX::Left);
    label.SetFit(TextFit::Ellipsis);
    label.GetNode().SetName("Text");
    option.Add<ClickArea>().OnClick.Add(
        this,
        [index](Dropdown& self)
        {
            self.Hide();
            self.SetValue(index);
        });
}

void Dropdown::Hide()
{
    if (const Ref<Node> list = std::exchange(_list, nullptr))
        list->Destroy();
}
