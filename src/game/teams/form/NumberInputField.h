#pragma once

#include "kit/widgets/forms/TextInputField.h"

class InputField;

// A whole number that is typed, or stepped with the buttons at its sides.
class NumberInputField : public Component, public IValueSource<int>
{
public:
    template <class T = NumberInputField>
    static T& Build(Node& parent, const Place& place, int numberDelta)
    {
        T& field = parent.AddNode("Number", place).template Add<T>();
        field.LayOut(numberDelta);
        return field;
    }

    void Setup(int value, int minValue, int maxValue);
    void SetValidator(std::shared_ptr<IInputValidator<int>> validator) { _validator = std::move(validator); }
    void SetCommandOnInvalidInput(std::shared_ptr<ICommand> command) { _invalidInputCommand = std::move(command); }
    void OnReset();
    void OpenInput() { _field->Focus(); }
    // At the end of the frame. What is no number keeps the old one; without a validator, too much is the highest.
    Task<> UpdateText(std::string text);
    ValidationResult GetValidationResult() const override { return _validationResult; }

private:
    void LayOut(int numberDelta);
    void OnEdited() { UpdateText(_field->Text()); }

    Ref<InputField> _field;
    Ref<CommandButton> _less;
    Ref<CommandButton> _more;
    int _numberDelta = 1;
    int _value = 0;
    int _minValue = 0;
    int _maxValue = 0;
    std::shared_ptr<IInputValidator<int>> _validator;
    std::shared_ptr<ICommand> _invalidInputCommand;
    ValidationResult _validationResult;
    CancelSource _untilReset;
};

class TeamMinLevelNumberInput : public NumberInputField
{
public:
    // As Setup, but a level out of bounds is refused with a toast.
    void OnSetup(int value, int minValue, int maxValue);

private:
    Service<DialogsManager> _dialogsManager;
};

// Its parameter is the Ref of the InputField that holds the number. A step counts as a finished edit.
class IncrementNumberInputCommand : public ICommand
{
public:
    IncrementNumberInputCommand(int step, int minValue, int maxValue)
        : _step(step),
          _minValue(minValue),
          _maxValue(maxValue)
    {
    }

    bool CanExecute(const std::any& parameter) const override;
    void Execute(const std::any& parameter) override;

private:
    int64_t Next(const std::any& parameter) const;

    int _step;
    int _minValue;
    int _maxValue;
};

// The round button at one end of a stepper.
CommandButton& AddStepButton(Node& stepper, bool isMore, std::string glyph);
