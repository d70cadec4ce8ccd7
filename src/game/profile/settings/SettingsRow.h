#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Toggle.h"
#include "kit/widgets/Shapes.h"

// One line of the settings: an icon, what it is about, and on the right a switch or an arrow.
constexpr float SettingsRowHeight = 120;

Toggle& AddSwitchRow(Node& rows, std::string icon, Phrase phrase);

// A row that opens something else; its value is shown before the arrow.
struct LinkRow
{
    Button& Row;
    Label& Value;
};
LinkRow AddLinkRow(Node& rows, std::string icon, Phrase phrase, float valueWidth = 0);
