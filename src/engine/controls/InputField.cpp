#include "engine/controls/InputField.h"

#include "base/text/Letters.h"
#include "engine/drawing/text/Fonts.h"

void InputField::SetText(std::string text)
{
    if (_text == text)
        return;
    _text = std::move(text);
    OnTextChanged();
}

void InputField::SetSecret(bool isSecret)
{
    if (std::exchange(_isSecret, isSecret) != isSecret)
        OnTextChanged();
}

std::string InputField::ShownText() const
{
    return _isSecret ? FromLetters(std::u32string(CountCharacters(_text), U'•')) : _text;
}

void InputField::Focus()
{
    if (!IsEnabled() || HasFocus())
        return;
    _input->SetReceiver(*this);
    OnFocusChanged(true);
}

void InputField::Unfocus()
{
    if (HasFocus())
        _input->Finish(EditEnd::Closed);
}

bool InputField::Accepts(char32_t letter) const
{
    const bool isControl = letter < U' ' || letter == 0x7F;
    const bool isShown = isControl ? letter == U'\n' && _isMultiline : _allowsAnyLetter || _fonts->CanDraw(letter);
    return isShown && (!_isAllowed || _isAllowed(letter));
}

void InputField::OnType(std::string_view letters)
{
    std::u32string typed = _isUpperCase ? ToLetters(ToUpper(letters)) : ToLetters(letters);
    std::erase_if(typed, [this](char32_t letter) { return !Accepts(letter); });
    std::string added = FromLetters(typed);
    if (_limit > 0)
        added = GetFirstUtf16Units(added, _limit - std::min(_limit, CountUtf16Units(_text)));
    SetText(_text + added);
}

void InputField::OnErase()
{
    std::u32string letters = ToLetters(_text);
    if (letters.empty())
        return;
    letters.pop_back();
    SetText(FromLetters(letters));
}

void InputField::OnTab()
{
    if (_next)
        _next->Focus();
}

void InputField::OnFocusLost(EditEnd end)
{
    OnFocusChanged(false);
    OnEndEdit(end);
}

bool InputField::KeepsFocusAt(const Node& pressed) const
{
    const Node& area = _focusArea ? *_focusArea : GetNode();
    return &pressed == &area || pressed.IsDescendantOf(area);
}
