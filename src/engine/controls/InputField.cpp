#include "engine/controls/InputField.h"

#include "base/text/Letters.h"

void InputField::SetText(std::string text)
{
    if (_text == text)
        return;
    _text = std::move(text);
    OnTextChanged();
}

void InputField::OnDisable()
{
    if (HasFocus())
        _input->Finish();
}

void InputField::OnPointerClick(PointerEvent&)
{
    if (HasFocus())
        return;
    _input->SetReceiver(this);
    OnFocusChanged(true);
}

void InputField::OnErase()
{
    std::u32string letters = ToLetters(_text);
    if (letters.empty())
        return;
    letters.pop_back();
    SetText(FromLetters(letters));
}
