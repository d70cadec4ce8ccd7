#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TextInput.h"
#include "engine/input/TouchArea.h"

// A text that the player can change after a tap on it. Whoever shows it listens to its events.
class InputField : public TouchArea, public IPointerClick, public ITextReceiver
{
public:
    void Construct(TextInput& input) { _input = &input; }

    Event<> OnTextChanged;
    // The player has begun or finished writing.
    Event<bool> OnFocusChanged;

    const std::string& Text() const { return _text; }
    void SetText(std::string text);
    bool HasFocus() const { return _input->IsReceiver(*this); }

    void OnDisable() override;
    void OnPointerClick(PointerEvent& event) override;
    void OnType(std::string_view letters) override { SetText(_text + std::string(letters)); }
    void OnErase() override;
    void OnFocusLost() override { OnFocusChanged(false); }

private:
    TextInput* _input = nullptr;
    std::string _text;
};
