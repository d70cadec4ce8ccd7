#include "kit/widgets/forms/TextInputField.h"

#include "engine/frame/Wait.h"
#include "kit/dialogs/DialogsManager.h"

void TextInputField::AddPencil()
{
    Node& pencil = AddImage(GetNode(), Place::Right({52, 52}, 26), "glyphs/pencil", Colors::InkSoft).GetNode();
    pencil.Add<Button>().OnClick.Add(this, &TextInputField::OpenInput);
    GetNode().FindInSubtree<Label>()->GetNode().SetPlace(Place::Fill(36, 12, 92, 12));
}

void TextInputField::SetupText(const std::string& text)
{
    InputField& input = Input();
    if (!text.empty())
        input.SetText(text);
    input.OnEndEdit.RemoveAll(this);
    input.OnEndEdit.Add(this, [](TextInputField& self) { self.UpdateText(self.Input().Text()); });
}

void TextInputField::OnReset()
{
    Input().OnEndEdit.Clear();
    OnValueChanged.Clear();
    _validationResult = ValidationResult::Valid();
    // A text that has not been reported yet belongs to the form that was closed.
    std::exchange(_untilReset, {}).Cancel();
}

Task<> TextInputField::UpdateText(std::string text)
{
    co_await Wait::EndOfFrame(_untilReset.Token());
    if (_inputValidator && !(_validationResult = _inputValidator->Validate(text)).IsValid)
        co_return ShowInputError(Input(), *_dialogsManager, _validationResult);
    OnValueChanged(text);
}

void ShowInputError(InputField& field, DialogsManager& dialogs, const ValidationResult& result)
{
    PlayErrorAnimation(field);
    dialogs.ShowNotification(DialogNotificationScreen::HeaderOutScreen).SetupDialog(result.ErrorMessage);
}
