#pragma once

#include "base/dates/TimeSpan.h"
#include "base/enums/Enum.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Dropdown.h"
#include "kit/widgets/controls/Field.h"
#include "kit/widgets/controls/Switch.h"

#include <climits>
#include <functional>

// Reads numbers from input fields. Spaces around a number and a sign are allowed; "nan", "inf" and numbers that
// overflow are not.
namespace CheatInput
{
struct Bounds
{
    int Min = INT_MIN;
    int Max = INT_MAX;
    // When true, the field does not flash if its input is refused.
    bool IsSilent = false;
};
constexpr Bounds Any;
constexpr Bounds Silent{.IsSilent = true};
constexpr Bounds FromZero{.Min = 0};
constexpr Bounds AboveZero{.Min = 1};

std::optional<int> Integer(std::string_view text, Bounds bounds = Any);
// Accepts a decimal point and an exponent. Commas only group digits.
std::optional<double> Number(std::string_view text);
// Reads a comma as a decimal point.
std::optional<double> NumberWithComma(std::string_view text);
}

// Adds rows to the panel, each with a label and a control. A row's node has the given name and contains "Field",
// "Apply", "Switch", "Dropdown" or "Value". Operations are dropped with their row, so they may capture the view that
// contains it.
class CheatRows
{
public:
    using Operation = std::function<void()>;

    explicit CheatRows(Node& parent) : _parent(parent) {}

    // Adds a node that arranges its rows from top to bottom.
    Node& Group(const std::string& name) const;
    InputField& Field(const std::string& name, const std::string& label) const;
    InputField& Field(
        const std::string& name, const std::string& label, std::function<void(InputField&)> apply,
        const std::string& button = "Apply") const;
    InputField& Integer(
        const std::string& name, const std::string& label, CheatInput::Bounds bounds,
        std::function<void(int)> apply) const;
    InputField& Minutes(const std::string& name, const std::string& label, std::function<void(TimeSpan)> apply) const;
    // A field of several lines that cannot be changed.
    InputField& Output(const std::string& name) const;
    Button& Action(const std::string& name, const std::string& label, const std::string& button, Operation act) const;
    Toggle& Switch(
        const std::string& name, const std::string& label, bool isOn, std::function<void(bool)> change = {}) const;
    Dropdown& Choice(
        const std::string& name, const std::string& label, std::vector<std::string> options = {}, int chosen = 0,
        std::function<void(int)> change = {}) const;
    Label& Value(const std::string& name, const std::string& label) const;
    void Heading(const std::string& text) const;

    // Offers the names of an enumeration, whose values must be 0, 1, 2 …
    template <NamedEnum T>
    Dropdown& EnumChoice(
        const std::string& name, const std::string& label, T chosen,
        std::type_identity_t<std::function<void(T)>> change = {}) const
    {
        std::vector<std::string> names;
        for (const T value : EnumValues<T>())
            names.push_back(EnumName(value));
        return Choice(name, label, names, int(chosen), [change](int index) { change ? change(T(index)) : void(); });
    }

private:
    // Leaves room for controls of this width next to the label.
    Node& AddRow(const std::string& name, const std::string& label, float controlsWidth) const;
    static Button& AddApply(Node& row, const std::string& text, float width, Operation act);

    Node& _parent;
};

inline void PlayErrorAnimation(Toggle& toggle)
{
    PlayErrorAnimation(*toggle.Find<Image>());
}
