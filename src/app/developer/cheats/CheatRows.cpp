#include "app/developer/cheats/CheatRows.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/layout/LineGroup.h"

#include <charconv>
#include <cmath>

namespace
{
constexpr float CheatRowHeight = 120;
constexpr float CheatControlHeight = 104;
constexpr float CheatControlsWidth = 560;
constexpr float CheatApplyWidth = 196;
constexpr float CheatActionWidth = 340;
constexpr float CheatGap = 16;

std::string_view WithoutPlus(std::string_view text)
{
    text = Trim(text);
    return text.starts_with('+') && !text.starts_with("+-") ? text.substr(1) : text;
}
}

std::optional<int> CheatInput::Integer(std::string_view text, Bounds bounds)
{
    const std::optional<int> value = TryParseInt(WithoutPlus(text));
    return value && *value >= bounds.Min && *value <= bounds.Max ? value : std::nullopt;
}

std::optional<double> CheatInput::Number(std::string_view text)
{
    const std::string digits = Replace(WithoutPlus(text), ",", "");
    const char* last = digits.data() + digits.size();
    double value = 0;
    const auto [end, error] = std::from_chars(digits.data(), last, value);
    // Refuses numbers that do not fit into a float, because most of them are stored as one.
    const bool fits = std::abs(value) <= std::numeric_limits<float>::max();
    return error == std::errc() && end == last && fits ? std::optional(value) : std::nullopt;
}

std::optional<double> CheatInput::NumberWithComma(std::string_view text)
{
    return Number(Replace(text, ",", "."));
}

Node& CheatRows::AddRow(const std::string& name, const std::string& label, float controlsWidth) const
{
    Node& row = _parent.AddNode(name, Place::TopRow(CheatRowHeight));
    AddLabel(row, Place::Fill(0, 0, controlsWidth + CheatGap, 0), Style::SecondLine, label, Colors::Ink, AlignX::Left)
        .GetNode()
        .SetName("Label");
    return row;
}

Button& CheatRows::AddApply(Node& row, const std::string& text, float width, Operation act)
{
    Button& button = AddButton(row, Place::Right({width, 96}), Ocean, text, {.Name = "Apply"});
    button.OnClick.Add(&row, [act](Node&) { act(); });
    return button;
}

Node& CheatRows::Group(const std::string& name) const
{
    Node& group = _parent.AddNode(name, Place::TopRow(0));
    group.Add<VerticalGroup>(LineSettings{.Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    return group;
}

InputField& CheatRows::Field(const std::string& name, const std::string& label) const
{
    return AddField(
        AddRow(name, label, CheatControlsWidth), Place::Right({CheatControlsWidth, CheatControlHeight}), "");
}

InputField& CheatRows::Field(
    const std::string& name, const std::string& label, std::function<void(InputField&)> apply,
    const std::string& button) const
{
    constexpr float right = CheatApplyWidth + CheatGap;
    Node& row = AddRow(name, label, CheatControlsWidth);
    InputField& field = AddField(row, Place::Right({CheatControlsWidth - right, CheatControlHeight}, right), "");
    AddApply(row, button, CheatApplyWidth, [apply, &field] { apply(field); });
    return field;
}

InputField& CheatRows::Integer(
    const std::string& name, const std::string& label, CheatInput::Bounds bounds, std::function<void(int)> apply) const
{
    return Field(
        name, label,
        [bounds, apply](InputField& field)
        {
            if (const auto value = CheatInput::Integer(field.Text(), bounds))
                apply(*value);
            else if (!bounds.IsSilent)
                PlayErrorAnimation(field);
        });
}

InputField& CheatRows::Minutes(
    const std::string& name, const std::string& label, std::function<void(TimeSpan)> apply) const
{
    return Field(
        name, label,
        [apply](InputField& field)
        {
            // Timers count whole seconds in an int.
            if (const auto minutes = CheatInput::Number(field.Text()); minutes && std::abs(*minutes) <= INT_MAX / 60)
                apply(TimeSpan::FromMinutes(*minutes));
            else
                PlayErrorAnimation(field);
        });
}

InputField& CheatRows::Output(const std::string& name) const
{
    InputField& field = AddField(_parent.AddNode(name, Place::TopRow(220)), Place::Fill(0, 8, 0, 8), "");
    field.GetNode().SetTouchable(false);
    return field;
}

Button& CheatRows::Action(
    const std::string& name, const std::string& label, const std::string& button, Operation act) const
{
    return AddApply(AddRow(name, label, CheatActionWidth), button, CheatActionWidth, std::move(act));
}

Toggle& CheatRows::Switch(
    const std::string& name, const std::string& label, bool isOn, std::function<void(bool)> change) const
{
    Node& row = AddRow(name, label, 136);
    Toggle& toggle = AddSwitch(row, Place::Right({}), isOn);
    if (change)
        toggle.OnValueChanged.Add(&row, [change](Node&, bool value) { change(value); });
    return toggle;
}

Dropdown& CheatRows::Choice(
    const std::string& name, const std::string& label, std::vector<std::string> options, int chosen,
    std::function<void(int)> change) const
{
    Node& row = AddRow(name, label, CheatControlsWidth);
    Dropdown& dropdown = AddDropdown(row, Place::Right({CheatControlsWidth, CheatControlHeight}));
    dropdown.SetOptions(std::move(options));
    dropdown.SetValueWithoutNotify(chosen);
    if (change)
        dropdown.OnValueChanged.Add(&row, [change](Node&, int index) { change(index); });
    return dropdown;
}

Label& CheatRows::Value(const std::string& name, const std::string& label) const
{
    Label& value = AddLabel(
        AddRow(name, label, CheatControlsWidth), Place::Right({CheatControlsWidth, CheatControlHeight}),
        Style::RowValue, "", Colors::TextBlue, AlignX::Right);
    value.GetNode().SetName("Value");
    return value;
}

void CheatRows::Heading(const std::string& text) const
{
    AddLabel(_parent, Place::TopRow(72), Style::OfferTitle, text, Colors::TextBlue, AlignX::Left)
        .GetNode()
        .SetName("Heading");
}
