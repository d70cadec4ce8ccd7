#include "game/teams/form/NumberInputField.h"

#include "base/text/Numbers.h"
#include "engine/frame/Wait.h"
#include "game/teams/form/TeamValidators.h"
#include "kit/widgets/controls/Buttons.h"

CommandButton& AddStepButton(Node& stepper, bool isMore, std::string glyph)
{
    Node& node =
        AddRoundButton(stepper, isMore ? Place::Right({88, 88}) : Place::Left({88, 88}), std::move(glyph), Colors::Ink)
            .GetNode();
    node.SetName(isMore ? "MoreButton" : "LessButton");
    return node.Add<CommandButton>();
}

void NumberInputField::LayOut(int numberDelta)
{
    _numberDelta = numberDelta;
    _field = AddField(GetNode(), Place::Fill(104, 0, 104, 0), "0");
    _field->GetNode().FindBelow<Label>()->SetAlign(AlignX::Center);
    _field->SetLimit(3);
    _field->SetFilter([](char32_t letter) { return letter >= U'0' && letter <= U'9'; });
    _less = AddStepButton(GetNode(), false, "glyphs/minus");
    _more = AddStepButton(GetNode(), true, "glyphs/plus");
}

void NumberInputField::Setup(int value, int minValue, int maxValue)
{
    _value = value;
    _minValue = minValue;
    _maxValue = std::max(minValue, maxValue);
    _field->SetText(std::to_string(value));
    _field->OnEndEdit.RemoveAll(this);
    _field->OnEndEdit.Add(this, &NumberInputField::OnEdited);
    _less->Setup(std::make_shared<IncrementNumberInputCommand>(-_numberDelta, minValue, maxValue), _field);
    _more->Setup(std::make_shared<IncrementNumberInputCommand>(_numberDelta, minValue, maxValue), _field);
}

void NumberInputField::OnReset()
{
    _less->OnReset();
    _more->OnReset();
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
    {
        PlayErrorAnimation(*_field);
        if (_invalidInputCommand)
            _invalidInputCommand->Execute(_validationResult);
        co_return;
    }
    _value = std::clamp(value, _minValue, _maxValue);
    _field->SetText(std::to_string(_value));
    OnValueChanged(_value);
}

void TeamMinLevelNumberInput::OnSetup(int value, int minValue, int maxValue)
{
    SetValidator(std::make_shared<TeamMinLevelValidator>(minValue, maxValue));
    SetCommandOnInvalidInput(std::make_shared<ShowErrorNotificationCommand>(*_dialogsManager));
    Setup(value, minValue, maxValue);
}

int64_t IncrementNumberInputCommand::Next(const std::any& parameter) const
{
    return int64_t(TryParseInt(std::any_cast<Ref<InputField>>(parameter)->Text()).value_or(0)) + _step;
}

bool IncrementNumberInputCommand::CanExecute(const std::any& parameter) const
{
    return Next(parameter) >= _minValue && Next(parameter) <= _maxValue;
}

void IncrementNumberInputCommand::Execute(const std::any& parameter)
{
    const auto field = std::any_cast<Ref<InputField>>(parameter);
    field->SetText(std::to_string(Next(parameter)));
    field->OnEndEdit(EditEnd::Enter);
}
