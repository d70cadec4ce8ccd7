#include "game/screens/MenuColumns.h"

#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"

#include <algorithm>

MenuColumns& MenuColumns::Build(Node& parent)
{
    constexpr Vec2 size{128, 1000};
    constexpr LineSettings line{.Spacing = 88, .Align = {0.5f, 0}};

    Node& node = parent.AddNode("Columns");
    node.Add<SafeAreaFitter>();
    auto& columns = node.Add<MenuColumns>();
    columns._left.Buttons = node.AddNode("Left", Place::TopLeft(size, 48, 236)).Add<VerticalGroup>(line).GetNode();
    columns._right.Buttons = node.AddNode("Right", Place::TopRight(size, 48, 236)).Add<VerticalGroup>(line).GetNode();
    return columns;
}

MenuButton MenuColumns::AddMenuButton(MenuPlace place, std::string icon, Phrase note)
{
    Column& column = place < MenuPlace::Event ? _left : _right;
    const auto entry = column.Places.insert(std::ranges::upper_bound(column.Places, place), place);

    Button& button = AddRoundButton(*column.Buttons, Place::Center({128, 128}), std::move(icon));
    button.GetNode().SetIndex(size_t(entry - column.Places.begin()));
    return {
        button, AddChip(button.GetNode(), Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::White, std::move(note))};
}
