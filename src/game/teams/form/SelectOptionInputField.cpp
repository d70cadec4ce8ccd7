#include "game/teams/form/SelectOptionInputField.h"

#include "engine/controls/Button.h"
#include "game/teams/form/NumberInputField.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

SelectOptionInputField& SelectOptionInputField::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Option", place);
    auto& field = node.Add<SelectOptionInputField>();
    Node& ground = AddImage(node, Place::Fill(104, 0, 104, 0), "panels/plain", Colors::TileWater).GetNode();
    field._text = AddLabel(ground, Place::Fill(16, 0, 16, 0), Style::RowLabel);
    AddStepButton(node, false, "glyphs/back").OnClick.Add(&field, &SelectOptionInputField::Decrement);
    AddStepButton(node, true, "glyphs/forward").OnClick.Add(&field, &SelectOptionInputField::Increment);
    return field;
}

void SelectOptionInputField::Setup(int value, std::map<int, Phrase> options)
{
    _options = std::move(options);
    _currentOption = _options.contains(value) ? value : 0;
    SetText(*_text, _options.at(_currentOption));
}

void SelectOptionInputField::SetCurrentOption(int value)
{
    if (value == _currentOption)
        return;
    const int count = int(_options.size());
    _currentOption = value < 0 ? count - 1 : value >= count ? 0 : value;
    OnValueChanged(_currentOption);
    SetText(*_text, _options.at(_currentOption));
}
