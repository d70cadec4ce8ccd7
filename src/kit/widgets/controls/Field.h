#pragma once

#include "engine/controls/InputField.h"
#include "engine/tweens/Sequence.h"
#include "kit/widgets/Shapes.h"

// Shows the text of the input field on its node, or a hint while the field is empty and not being edited.
class FieldLook : public Component
{
public:
    FieldLook(FieldText& text, Phrase hint) : _text(text), _hint(std::move(hint)) {}
    void SetHint(Phrase hint)
    {
        _hint = std::move(hint);
        Show();
    }

    void OnCreate() override;
    void OnResize() override { Show(); }

private:
    void Show();

    Ref<FieldText> _text;
    Phrase _hint;
};

// The place must be 104 to 112 high for a single line. From a height of 160 the text has several lines, each 57 high.
InputField& AddField(Node& parent, const Place& place, Phrase hint);

// Flashes red to show that an input was rejected.
Sequence PlayErrorAnimation(Graphic& graphic);
// The same for the panel of a field.
Sequence PlayErrorAnimation(InputField& field);
