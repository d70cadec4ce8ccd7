#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "kit/widgets/controls/Field.h"
#include "kit/widgets/forms/ValidationResult.h"

class DialogsManager;

// A field of a form. When the player has finished writing, it checks the text and reports it at the end of that frame.
// What its validator refuses is not reported; a toast tells why.
//
//     _name = AddTextInput(panel, Place::TopRow(104, 200, 40, 40), "Teams.Name.Hint");
//     _name->Input().SetLimit(20);
class TextInputField : public Component, public IValueSource<std::string>
{
public:
    // Limit, filter and the text as it stands now.
    InputField& Input() const { return *Find<InputField>(); }
    // A pencil at the right end of the field, which opens it, too.
    void AddPencil();

    // Begins to listen to the player. An empty text leaves what the field shows: Input().SetText("") empties it.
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

// 104 to 112 high. The hint stands in it while it is empty.
template <class T = TextInputField>
T& AddTextInput(Node& parent, const Place& place, Phrase hint)
{
    return AddField(parent, place, std::move(hint)).GetNode().template Add<T>();
}

// The field flashes red, and a toast tells why its input was refused.
void ShowInputError(InputField& field, DialogsManager& dialogs, const ValidationResult& result);
