#include "engine/input/TextInput.h"

#include <utility>

void TextInput::SetReceiver(ITextReceiver& receiver)
{
    if (IsReceiver(receiver))
        return;
    KeepComposed();
    if (const Ref<ITextReceiver> before = std::exchange(_receiver, &receiver))
        before->OnFocusLost(EditEnd::Elsewhere);
}

void TextInput::Type(std::string_view letters)
{
    _composed.clear();
    if (!_kept.empty() && letters == _kept)
        _kept.clear();
    else if (_receiver)
        _receiver->OnType(letters);
}

void TextInput::Compose(std::string_view letters)
{
    // Input methods also report that they show nothing, which must not delete what the player has selected.
    if (!_receiver || letters == _composed)
        return;
    const bool isTaken = _receiver->OnCompose(letters);
    // Refused letters still replace those that the input method showed before.
    if (!isTaken && !_composed.empty())
        _receiver->OnCompose("");
    _composed = isTaken ? letters : "";
    // What this field refuses must not be typed into the next one.
    _kept = isTaken ? "" : letters;
}

bool TextInput::KeepComposed()
{
    if (_composed.empty())
        return false;
    _kept = std::exchange(_composed, {});
    Edit(EditKey::Right);
    return true;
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
    KeepComposed();
    if (const Ref<ITextReceiver> before = std::exchange(_receiver, nullptr))
        before->OnFocusLost(end);
}

void TextInput::NotifyPress(const Node* pressed)
{
    if (_receiver && !(pressed && _receiver->KeepsFocusAt(*pressed)))
        Finish(EditEnd::Elsewhere);
}
