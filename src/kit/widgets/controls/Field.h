#pragma once

#include "engine/controls/InputField.h"
#include "engine/tweens/Sequence.h"
#include "kit/widgets/Shapes.h"

// Shows the text of the input field beside it, or what to write while it is empty. Of a long text the end is seen.
class FieldLook : public Component
{
public:
    FieldLook(Label& text, Phrase hint) : _text(text), _hint(std::move(hint)) {}
    void SetHint(Phrase hint)
    {
        _hint = std::move(hint);
        Show();
    }

    void OnCreate() override;
    void OnResize() override { Show(); }

private:
    void Show();

    Ref<Label> _text;
    Phrase _hint;
};

// 104 to 112 high. One of 160 or more writes in several lines, 57 for each.
InputField& AddField(Node& parent, const Place& place, Phrase hint);

// Flashes red because its input was refused.
Sequence PlayErrorAnimation(Graphic& graphic);
// The same for the panel of a field.
Sequence PlayErrorAnimation(InputField& field);
