#pragma once

#include "engine/controls/InputField.h"

class AppAnalytics;
class DialogsManager;
class ISystemKeyboard;
class LocalizationUtils;
class TextValidator;

// Calls back when the player presses Enter in the input field of the same node.
class ChatInputField : public Component
{
public:
    void Setup(Callback<> onSubmitAction) { _onSubmitAction = std::move(onSubmitAction); }
    void OnCreate() override { Find<InputField>()->OnEndEdit.Add(this, &ChatInputField::OnSubmit); }

private:
    void OnSubmit(EditEnd end)
    {
        if (end == EditEnd::Enter)
            _onSubmitAction();
    }

    Callback<> _onSubmitAction;
};

// An input field above the keyboard that passes messages through the word filter. Nothing opens it yet: the chat uses
// the keyboard's own input line.
class ChatInputMessageCanvas : public Component
{
public:
    static ChatInputMessageCanvas& Build(Node& parent);

    void OnSetup(Callback<std::string> onSubmitMessageCallback, Callback<> onCloseCallback);
    void OnReset() { _onSubmitMessageCallback = {}; }
    void OnUpdate(float) override;

private:
    void OnSubmitMessageClick();
    void HideInputField();

    Service<DialogsManager> _dialogs;
    Service<TextValidator> _validator;
    Service<ISystemKeyboard> _keyboard;
    Service<LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<InputField> _inputField;
    Ref<Node> _submitMessageButton;
    Ref<Node> _messagePane;
    Callback<std::string> _onSubmitMessageCallback;
    Callback<> _onCloseCallback;
};
