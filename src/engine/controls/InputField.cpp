#include "engine/controls/InputField.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "engine/controls/ScrollView.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/frame/Clocks.h"

namespace
{
constexpr double DoubleClickSeconds = 0.4;
// In canvas units. A finger does not hit the same letter twice.
constexpr float DoubleClickDistance = 40;

// The next place where the cursor can stand; by words, the next end of a word in this direction.
size_t Step(std::u32string_view letters, size_t place, bool isForward, bool isByWord)
{
    const std::string text = FromLetters(letters);
    const size_t end = isForward ? letters.size() : 0;
    const auto canStop = [&]
    {
        const bool isWordBehind = IsWordLetter(letters[place - 1]);
        const bool isWordAhead = IsWordLetter(letters[place]);
        const bool isStop = !isByWord || (isWordBehind == isForward && isWordAhead != isForward);
        return isStop && FindSymbolEnd(text, place) == place;
    };
    while (place != end)
    {
        isForward ? ++place : --place;
        if (place == end || canStop())
            break;
    }
    return place;
}
}

void InputField::SetText(std::string text)
{
    if (_text == text)
        return;
    _text = std::move(text);
    _label->SetCursor(CountCharacters(_text));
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

std::string InputField::FilterTyped(std::string_view letters) const
{
    std::u32string typed = _isUpperCase ? ToLetters(ToUpper(letters)) : ToLetters(letters);
    std::erase_if(typed, [this](char32_t letter) { return !Accepts(letter); });
    const std::string added = FromLetters(typed);
    if (_limit == 0)
        return added;
    const size_t kept = CountUtf16Units(_text) - CountUtf16Units(SelectedText());
    size_t count = CountCharacters(GetFirstUtf16Units(added, _limit - std::min(_limit, kept)));
    // An emoji that has no room for all its parts is left out.
    while (FindSymbolEnd(added, count) != count)
        --count;
    return GetFirstCharacters(added, count);
}

void InputField::OnType(std::string_view letters)
{
    if (const std::string added = FilterTyped(letters); !added.empty())
        ReplaceSelection(added);
}

bool InputField::OnCompose(std::string_view letters)
{
    const std::string added = FilterTyped(letters);
    if (added.empty() && !letters.empty())
        return false;
    const size_t start = _label->Selection().first;
    ReplaceSelection(added);
    _label->Select(start, _label->Cursor());
    return true;
}

void InputField::ReplaceSelection(std::string_view added)
{
    const auto [first, last] = _label->Selection();
    _text = Substring(_text, 0, first) + std::string(added) + Substring(_text, last);
    _label->SetCursor(first + CountCharacters(added));
    OnTextChanged();
}

std::string InputField::SelectedText() const
{
    const auto [first, last] = _label->Selection();
    return Substring(_text, first, last - first);
}

void InputField::OnEdit(EditKey key, EditMode mode)
{
    const size_t target = FindTarget(key, mode);
    const size_t anchor = _label->Anchor();
    if (key == EditKey::Backspace || key == EditKey::Delete)
    {
        if (anchor == _label->Cursor())
            _label->Select(anchor, target);
        ReplaceSelection("");
    }
    else if (key == EditKey::All)
        _label->Select(0, target);
    else
        _label->Select(mode.IsSelecting ? anchor : target, target);
}

size_t InputField::FindTarget(EditKey key, EditMode mode) const
{
    constexpr float farAway = 1e5f;
    const size_t cursor = _label->Cursor();
    const std::u32string letters = ToLetters(ShownText());
    const auto step = [&](bool isForward)
    {
        // An arrow alone leaves a selection at its end.
        const auto [first, last] = _label->Selection();
        if (first != last && !mode.IsSelecting && !mode.IsByWord)
            return isForward ? last : first;
        // In a secret, the shown dots have no words.
        return Step(letters, cursor, isForward, mode.IsByWord);
    };
    switch (key)
    {
    case EditKey::Left:
    case EditKey::Backspace:
        return step(false);
    case EditKey::Right:
    case EditKey::Delete:
        return step(true);
    case EditKey::Up:
        return _label->FindPlace(cursor, {0, 1});
    case EditKey::Down:
        return _label->FindPlace(cursor, {0, -1});
    case EditKey::Home:
        return mode.IsByWord ? 0 : _label->FindPlace(cursor, {-farAway, 0});
    case EditKey::End:
        return mode.IsByWord ? letters.size() : _label->FindPlace(cursor, {farAway, 0});
    case EditKey::All:
        break;
    }
    return letters.size();
}

void InputField::OnPointerDown(PointerEvent& event)
{
    const size_t place = _label->FindPlace(event.Position);
    const double now = _clocks->RealTime();
    const float distance = (event.Position - std::exchange(_lastPress, event.Position)).Length();
    const bool isDouble =
        now - std::exchange(_lastPressTime, now) < DoubleClickSeconds && distance < DoubleClickDistance;
    if (!isDouble)
        return _label->SetCursor(place);
    const std::u32string letters = ToLetters(ShownText());
    const size_t start = Step(letters, std::min(place + 1, letters.size()), false, true);
    _label->Select(start, Step(letters, start, true, true));
}

void InputField::OnBeforeDrag(PointerEvent& event)
{
    if (auto* list = GetNode().FindInAncestors<ScrollView>())
        list->OnBeforeDrag(event);
}

void InputField::OnBeginDrag(PointerEvent& event)
{
    auto* list = GetNode().FindInAncestors<ScrollView>();
    if (list && !HasFocus())
    {
        event.DragTarget = list->GetNode();
        return;
    }
    Focus();
    _label->SetCursor(_label->FindPlace(event.PressPosition));
}

void InputField::OnDrag(PointerEvent& event)
{
    _label->Select(_label->Anchor(), _label->FindPlace(event.Position));
}

void InputField::OnTab()
{
    if (_next)
        _next->Focus();
}

void InputField::OnFocusLost(EditEnd end)
{
    // What the player types next time must not replace a selection that is long forgotten.
    _label->SetCursor(_label->Cursor());
    OnFocusChanged(false);
    OnEndEdit(end);
}

Vec2 InputField::Corner() const
{
    const Rect area = GetNode().Area();
    return GetNode().ToWorld() * Vec2{area.X, area.Y};
}

bool InputField::KeepsFocusAt(const Node& pressed) const
{
    const auto isWithin = [&pressed](const Node& area) { return &pressed == &area || pressed.IsDescendantOf(area); };
    return isWithin(GetNode()) || (_focusArea && isWithin(*_focusArea));
}
