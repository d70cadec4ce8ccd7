#pragma once

#include "kit/widgets/forms/TextInputField.h"

class Button;

// A field for a whole number, which the player types or changes in steps with the buttons at its sides.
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
    // Takes effect at the end of the frame. Text that is not a number brings the old value back. Without a validator, a
    // value out of bounds becomes the nearest one within them.
    Task<> UpdateText(std::string text);
    ValidationResult GetValidationResult() const override { return _validationResult; }

private:
    void LayOut(int numberDelta);
    void OnEdited() { UpdateText(_field->Text()); }
    int Next(int step) const;
    // A step counts as a finished edit.
    void Step(int step);
    // Disables a button that would leave the bounds.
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
    // Like Setup, but refuses a level out of bounds with a toast.
    void OnSetup(int value, int minValue, int maxValue);
};

// The round button at one end of a stepper.
Button& AddStepButton(Node& stepper, bool isMore, std::string glyph);
