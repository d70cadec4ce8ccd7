#include "kit/widgets/forms/TextInputField.h"

#include "engine/frame/Wait.h"
#include "kit/dialogs/DialogsManager.h"

void TextInputField::AddPencil()
{
    Node& pencil = AddImage(GetNode(), Place::Right({52, 52}, 26), "glyphs/pencil", Colors::InkSoft).GetNode();
    _commandButtons.Add(pencil.Add<Button>());
    GetNode().FindBelow<Label>()->GetNode().SetPlace(Place::Fill(36, 0, 92, 0));
}

void TextInputField::SetupText(const std::string& text)
{
    InputField& input = Input();
    if (!text.empty())
        input.SetText(text);
    input.OnEndEdit.RemoveAll(this);
    input.OnEndEdit.Add(this, [](TextInputField& self) { self.UpdateText(self.Input().Text()); });
    _commandButtons.Setup(std::make_shared<OpenTextInputCommand>(*this));
}

void TextInputField::OnReset()
{
    _commandButtons.OnReset();
    Input().OnEndEdit.Clear();
    OnValueChanged.Clear();
    _validationResult = ValidationResult::Valid();
    // A text that is still on its way belongs to the form that has gone.
    std::exchange(_untilReset, {}).Cancel();
}

Task<> TextInputField::UpdateText(std::string text)
{
    co_await Wait::EndOfFrame(_untilReset.Token());
    if (_inputValidator)
    {
        _validationResult = _inputValidator->Validate(text);
        if (!_validationResult.IsValid)
        {
            PlayErrorAnimation(Input());
            if (_invalidInputCommand)
                _invalidInputCommand->Execute(_validationResult);
            co_return;
        }
    }
    OnValueChanged(text);
}

void ShowErrorNotificationCommand::Execute(const std::any& parameter)
{
    if (const auto* result = std::any_cast<ValidationResult>(&parameter))
        _dialogsManager.ShowNotification(DialogNotificationScreen::HeaderOutScreen).SetupDialog(result->ErrorMessage);
}
