#include "game/profile/settings/SettingsRow.h"

#include "kit/sound/ControlSound.h"
#include "kit/widgets/controls/Switch.h"
#include "kit/widgets/PressLook.h"

namespace
{
constexpr float Margin = 40;
constexpr float TextStart = 160;

// The label ends valueWidth before the right edge.
Node& AddSettingsRow(Node& rows, std::string icon, Phrase phrase, float valueWidth)
{
    const bool isFirst = rows.Children().empty();
    Node& row = rows.AddNode(phrase.Text(), Place::TopRow(SettingsRowHeight));
    if (!isFirst)
        AddColorRect(row, Place::TopRow(3, -2, TextStart, Margin), Colors::Divider);
    Node& tile = AddImage(row, Place::Left({88, 88}, Margin), "panels/plain", Colors::TileWater).GetNode();
    AddImage(tile, Place::Center({62, 62}), std::move(icon));
    AddLabel(
        row, Place::Fill(TextStart, 0, valueWidth, 0), Style::RowLabel, std::move(phrase), Colors::Ink, AlignX::Left);
    return row;
}
}

Toggle& AddSwitchRow(Node& rows, std::string icon, Phrase phrase)
{
    // Starts switched on, as most players have it: a switch that changes when the dialog opens acts as if it were
    // tapped.
    return AddSwitch(AddSettingsRow(rows, std::move(icon), std::move(phrase), 200), Place::Right({}, Margin), true);
}

LinkRow AddLinkRow(Node& rows, std::string icon, Phrase phrase, float valueWidth)
{
    Node& row = AddSettingsRow(rows, std::move(icon), std::move(phrase), 104 + valueWidth + 16);
    Label& value = AddLabel(
        row, Place::Right({valueWidth, SettingsRowHeight}, 104), Style::RowValue, "", Colors::TextBlue, AlignX::Right);
    value.GetNode().SetName("Value");
    AddImage(row, Place::Right({48, 48}, 44), "glyphs/forward", Colors::InkSoft);
    auto& button = row.Add<Button>();
    row.Add<PressLook>(row);
    row.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return {button, value};
}
