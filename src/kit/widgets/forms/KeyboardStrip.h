#pragma once

#include "engine/controls/InputField.h"
#include "services/device/ISystemKeyboard.h"

class Fonts;

// Replaces the on-screen keyboard on devices with real keys: an input strip at the lower edge of the screen, which
// grows with the text. Enter or the button sends, Shift+Enter starts a new line, Escape or a tap elsewhere cancels.
class KeyboardStrip : public Component, public ISystemKeyboard
{
public:
    static KeyboardStrip& Build(Node& parent);

    void Open(const KeyboardOptions& options) override;
    void Close() override { _field->Unfocus(); }
    KeyboardStatus Status() const override { return _status; }
    std::string Text() const override { return _field->Text(); }
    float Height() const override { return IsVisible() ? GetNode().Size().Y : 0; }
    void OnResize() override { FitToText(); }

private:
    void FitToText();
    void OnEndEdit(EditEnd end);

    Service<Fonts> _fonts;
    Service<TextInput> _input;
    Ref<InputField> _field;
    KeyboardStatus _status = KeyboardStatus::Canceled;
};
