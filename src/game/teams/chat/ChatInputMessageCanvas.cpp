#include "game/teams/chat/ChatInputMessageCanvas.h"

#include "base/text/LetterKinds.h"
#include "engine/controls/ClickArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/TextValidator.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Field.h"
#include "kit/widgets/Shapes.h"
#include "services/device/ISystemKeyboard.h"

ChatInputMessageCanvas& ChatInputMessageCanvas::Build(Node& parent)
{
    Node& node = parent.AddNode("MessageCanvas");
    node.SetActive(false);
    auto& canvas = node.Add<ChatInputMessageCanvas>();
    node.Add<ClickArea>().OnClick.Add(&canvas, &ChatInputMessageCanvas::HideInputField);
    canvas._messagePane = AddColorRect(node, Place::BottomRow(192), Colors::Paper).GetNode();
    canvas._inputField = AddField(*canvas._messagePane, Place::Fill(40, 32, 176, 48), "Teams.Chat.Hint");
    canvas._inputField->GetNode().Add<ChatInputField>().Setup({&canvas, &ChatInputMessageCanvas::OnSubmitMessageClick});
    Button& submit = AddButton(
        *canvas._messagePane, Place::BottomRight({112, 112}, 40, 48), Coral, "",
        {.Picture = "glyphs/send", .PictureSize = 64});
    submit.OnClick.Add(&canvas, &ChatInputMessageCanvas::OnSubmitMessageClick);
    canvas._submitMessageButton = submit.GetNode();
    return canvas;
}

void ChatInputMessageCanvas::OnSetup(Callback<std::string> onSubmitMessageCallback, Callback<> onCloseCallback)
{
    _onSubmitMessageCallback = std::move(onSubmitMessageCallback);
    _onCloseCallback = std::move(onCloseCallback);
    GetNode().SetActive(true);
    _inputField->SetText("");
    _inputField->Focus();
}

void ChatInputMessageCanvas::OnUpdate(float)
{
    _messagePane->SetPosition({0, _keyboard->Height()});
    _submitMessageButton->SetActive(!_keyboard->IsVisible());
}

void ChatInputMessageCanvas::OnSubmitMessageClick()
{
    const std::string text = _inputField->Text();
    HideInputField();
    std::vector<TextValidationError> errors;
    const bool isValid = _validator->ValidateChatMessage(text, errors);
    _analytics->TrackTeamsSendMessage(isValid);
    if (isValid)
        _onSubmitMessageCallback(TrimWhiteSpace(text));
    else
        _dialogs->ShowNotification(DialogNotificationScreen::DialogScreen)
            .SetupDialog(_texts->LocalizedString(errors.front().Message));
}

void ChatInputMessageCanvas::HideInputField()
{
    GetNode().SetActive(false);
    _onCloseCallback();
}
