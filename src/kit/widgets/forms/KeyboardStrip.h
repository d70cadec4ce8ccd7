#pragma once

#include "engine/controls/InputField.h"
#include "services/device/ISystemKeyboard.h"

class Fonts;

// The system's keyboard where the keys are real: a strip at the lower edge to write in, which grows with the text.
// Enter or its button sends, Shift and Enter begin a new line, Escape or a press elsewhere cancels.
class KeyboardStrip : public Component, public ISystemKeyboard
{
public:
    static KeyboardStrip& Build(Node& parent);

    void Open(const KeyboardOptions& options) override;
    void Close() override { _field->Unfocus(); }
    KeyboardStatus Status() const override { return _status; }
    std::string Text() const override { return _field->Text(); }
    float Height() const override { return IsVisible() ? GetNode().Size().Y : 0; }

private:
    void FitToText();
    void OnEndEdit(EditEnd end);

    Service<Fonts> _fonts;
    Service<TextInput> _input;
    Ref<InputField> _field;
    KeyboardStatus _status = KeyboardStatus::Canceled;
};
