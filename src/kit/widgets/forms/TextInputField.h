#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "kit/widgets/controls/Field.h"
#include "kit/widgets/forms/ValidationResult.h"

class DialogsManager;

// A text field of a form. When the player has finished writing, it checks the text and reports it at the end of that
// frame. A text that the validator rejects is not reported; a toast tells why.
//
//     _name = AddTextInput(panel, Place::TopRow(104, 200, 40, 40), "Teams.Name.Hint");
//     _name->Input().SetLimit(20);
class TextInputField : public Component, public IValueSource<std::string>
{
public:
    // For the limit, the filter and the current text.
    InputField& Input() const { return *Find<InputField>(); }
    // Adds a pencil at the right end of the field. A tap on it also starts the input.
    void AddPencil();

    // Sets the text and starts reporting changes. An empty text is ignored; Input().SetText("") clears the field.
    void SetupText(const std::string& text);
    void SetValidator(std::shared_ptr<IInputValidator<std::string>> validator)
    {
        _inputValidator = std::move(validator);
    }
    void OpenInput() { Input().Focus(); }
    // Also forgets all listeners of OnValueChanged.
    void OnReset();

    ValidationResult GetValidationResult() const override { return _validationResult; }

private:
    Task<> UpdateText(std::string text);

    Service<DialogsManager> _dialogsManager;
    std::shared_ptr<IInputValidator<std::string>> _inputValidator;
    ValidationResult _validationResult;
    CancelSource _untilReset;
};

// The place must be 104 to 112 high. The hint is shown while the field is empty and not being edited.
template <class T = TextInputField>
T& AddTextInput(Node& parent, const Place& place, Phrase hint)
{
    return AddField(parent, place, std::move(hint)).GetNode().template Add<T>();
}

// The field flashes red, and a toast tells why its input was refused.
void ShowInputError(InputField& field, DialogsManager& dialogs, const ValidationResult& result);
