#include "engine/input/TextInput.h"

#include <utility>

void TextInput::SetReceiver(ITextReceiver& receiver)
{
    if (IsReceiver(receiver))
        return;
    if (const Ref<ITextReceiver> before = std::exchange(_receiver, &receiver))
        before->OnFocusLost(EditEnd::Elsewhere);
}

void TextInput::Type(std::string_view letters)
{
    if (_receiver)
        _receiver->OnType(letters);
}

void TextInput::Edit(EditKey key, EditMode mode)
{
    if (_receiver)
        _receiver->OnEdit(key, mode);
}

void TextInput::Tab()
{
    if (_receiver)
        _receiver->OnTab();
}

void TextInput::Finish(EditEnd end)
{
    if (const Ref<ITextReceiver> before = std::exchange(_receiver, nullptr))
        before->OnFocusLost(end);
}

void TextInput::NotifyPress(const Node* pressed)
{
    if (_receiver && !(pressed && _receiver->KeepsFocusAt(*pressed)))
        Finish(EditEnd::Elsewhere);
}
