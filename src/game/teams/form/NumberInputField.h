#pragma once

#include "kit/widgets/forms/TextInputField.h"

class Button;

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
    void OnReset();
    void OpenInput() { _field->Focus(); }
    // At the end of the frame. What is no number keeps the old one; without a validator, too much is the highest.
    Task<> UpdateText(std::string text);
    ValidationResult GetValidationResult() const override { return _validationResult; }

private:
    void LayOut(int numberDelta);
    void OnEdited() { UpdateText(_field->Text()); }
    int Next(int step) const;
    // A step counts as a finished edit.
    void Step(int step);
    // A button that would leave the bounds is off.
    void UpdateStepButtons();

    Service<DialogsManager> _dialogsManager;
    Ref<InputField> _field;
    Ref<Button> _less;
    Ref<Button> _more;
    int _numberDelta = 1;
    int _value = 0;
    int _minValue = 0;
    int _maxValue = 0;
    std::shared_ptr<IInputValidator<int>> _validator;
    ValidationResult _validationResult;
    CancelSource _untilReset;
};

class TeamMinLevelNumberInput : public NumberInputField
{
public:
    // As Setup, but a level out of bounds is refused with a toast.
    void OnSetup(int value, int minValue, int maxValue);
};

// The round button at one end of a stepper.
Button& AddStepButton(Node& stepper, bool isMore, std::string glyph);
