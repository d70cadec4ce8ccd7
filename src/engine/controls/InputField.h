#pragma once

#include "base/events/Event.h"
#include "engine/controls/FieldText.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TextInput.h"
#include "engine/input/TouchArea.h"

#include <functional>

class Clocks;
class Fonts;

// A text that the player can change after a tap on it. Whoever shows it listens to its events.
class InputField : public TouchArea,
                   public IPointerDown,
                   public IPointerClick,
                   public IBeginDrag,
                   public IDrag,
                   public ITextReceiver
{
public:
    // The label shows the text, and has its cursor and selection.
    explicit InputField(FieldText& label) : _label(label) {}

    // What is to be shown has changed.
    Event<> OnTextChanged;
    // The player has begun or finished writing.
    Event<bool> OnFocusChanged;
    Event<EditEnd> OnEndEdit;

    const std::string& Text() const { return _text; }
    // The limit and the filter apply only to what the player types, not to this text.
    void SetText(std::string text);

    // In UTF-16 units, as servers count; 0 means any length.
    void SetLimit(size_t limit) { _limit = limit; }
    // Typed letters that the filter rejects are left out.
    void SetFilter(std::function<bool(char32_t letter)> isAllowed) { _isAllowed = std::move(isAllowed); }
    // Also accepts letters that the game cannot draw. For text that must match one chosen elsewhere, such as a pass
    // phrase.
    void AllowAnyLetter() { _allowsAnyLetter = true; }
    // What is typed becomes capitals, before the filter sees it.
    void SetUpperCase(bool isUpperCase) { _isUpperCase = isUpperCase; }
    // Typing continues when the player presses the field itself or anything within this node.
    void KeepFocusWithin(Node& node) { _focusArea = node; }
    // Shift and Enter begin a new line.
    void SetMultiline(bool isMultiline) { _isMultiline = isMultiline; }
    void SetSecret(bool isSecret);
    bool IsSecret() const { return _isSecret; }
    // The text, or a dot for each letter of a secret.
    std::string ShownText() const;

    // Where the Tab key leads.
    void SetNext(InputField& next) { _next = next; }

    // Does nothing while the field is hidden.
    void Focus();
    void Unfocus();
    bool HasFocus() const { return _input && _input->IsReceiver(*this); }

    void OnDisable() override { Unfocus(); }
    // Places the cursor; a double click selects a word.
    void OnPointerDown(PointerEvent& event) override;
    void OnPointerClick(PointerEvent&) override { Focus(); }
    // A touch also stops the list around the field, and until the player has tapped the field, a drag scrolls that
    // list.
    void OnBeforeDrag(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnType(std::string_view letters) override;
    bool OnCompose(std::string_view letters) override;
    void OnEdit(EditKey key, EditMode mode) override;
    // Nothing in a secret field.
    std::string Selection() const override { return _isSecret ? "" : SelectedText(); }
    void OnTab() override;
    void OnFocusLost(EditEnd end) override;
    Vec2 Corner() const override;
    bool KeepsFocusAt(const Node& pressed) const override;

private:
    bool Accepts(char32_t letter) const;
    // What the text may take of these letters.
    std::string FilterTyped(std::string_view letters) const;
    std::string SelectedText() const;
    void ReplaceSelection(std::string_view added);
    // Where the key takes the cursor.
    size_t FindTarget(EditKey key, EditMode mode) const;

    Ref<FieldText> _label;
    Service<Clocks> _clocks;
    Service<TextInput> _input;
    Service<Fonts> _fonts;
    std::string _text;
    double _lastPressTime = -1;
    Vec2 _lastPress;
    size_t _limit = 0;
    std::function<bool(char32_t)> _isAllowed;
    bool _allowsAnyLetter = false;
    bool _isMultiline = false;
    bool _isSecret = false;
    bool _isUpperCase = false;
    Ref<Node> _focusArea;
    Ref<InputField> _next;
};
