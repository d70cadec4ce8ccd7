#include "game/teams/form/NumberInputField.h"

#include "base/text/Numbers.h"
#include "engine/frame/Wait.h"
#include "game/teams/form/TeamValidators.h"
#include "kit/widgets/controls/Buttons.h"

Button& AddStepButton(Node& stepper, bool isMore, std::string glyph)
{
    Button& button =
        AddRoundButton(stepper, isMore ? Place::Right({88, 88}) : Place::Left({88, 88}), std::move(glyph), Colors::Ink);
    button.GetNode().SetName(isMore ? "MoreButton" : "LessButton");
    return button;
}

void NumberInputField::LayOut(int numberDelta)
{
    _numberDelta = numberDelta;
    _field = AddField(GetNode(), Place::Fill(104, 0, 104, 0), "0");
    _field->GetNode().FindInSubtree<Label>()->SetAlign(AlignX::Center);
    _field->SetFilter([](char32_t letter) { return letter >= U'0' && letter <= U'9'; });
    _field->OnTextChanged.Add(this, &NumberInputField::UpdateStepButtons);
    // A number is typed anew: with the cursor before a 0, 50 would become 500.
    _field->OnFocusChanged.Add(
        this, [](NumberInputField& self, bool hasFocus) { hasFocus ? self._field->OnEdit(EditKey::All, {}) : void(); });
    _less = AddStepButton(GetNode(), false, "glyphs/minus");
    _less->OnClick.Add(this, [](NumberInputField& self) { self.Step(-self._numberDelta); });
    _more = AddStepButton(GetNode(), true, "glyphs/plus");
    _more->OnClick.Add(this, [](NumberInputField& self) { self.Step(self._numberDelta); });
}

void NumberInputField::Setup(int value, int minValue, int maxValue)
{
    _value = value;
    _minValue = minValue;
    _maxValue = std::max(minValue, maxValue);
    _field->SetLimit(std::to_string(_maxValue).size());
    _field->SetText(std::to_string(value));
    _field->OnEndEdit.RemoveAll(this);
    _field->OnEndEdit.Add(this, &NumberInputField::OnEdited);
    UpdateStepButtons();
}

void NumberInputField::OnReset()
{
    _field->OnEndEdit.Clear();
    OnValueChanged.Clear();
    _validationResult = ValidationResult::Valid();
    std::exchange(_untilReset, {}).Cancel();
}

Task<> NumberInputField::UpdateText(std::string text)
{
    co_await Wait::EndOfFrame(_untilReset.Token());
    const int value = TryParseInt(text).value_or(_value);
    if (_validator && !(_validationResult = _validator->Validate(value)).IsValid)
        co_return ShowInputError(*_field, *_dialogsManager, _validationResult);
    _value = std::clamp(value, _minValue, _maxValue);
    _field->SetText(std::to_string(_value));
    OnValueChanged(_value);
}

int NumberInputField::Next(int step) const
{
    return TryParseInt(_field->Text()).value_or(0) + step;
}

void NumberInputField::Step(int step)
{
    _field->SetText(std::to_string(Next(step)));
    _field->OnEndEdit(EditEnd::Enter);
}

void NumberInputField::UpdateStepButtons()
{
    _less->SetInteractable(Next(-_numberDelta) >= _minValue);
    _more->SetInteractable(Next(_numberDelta) <= _maxValue);
}

void TeamMinLevelNumberInput::OnSetup(int value, int minValue, int maxValue)
{
    SetValidator(std::make_shared<TeamMinLevelValidator>(minValue, maxValue));
    Setup(value, minValue, maxValue);
}
