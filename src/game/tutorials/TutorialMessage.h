#pragma once

#include "kit/widgets/Shapes.h"

// What a tutorial says, on a card that is as high as the text needs.
class TutorialMessage : public Component
{
public:
    static TutorialMessage& AddTo(Image& card, Phrase text = "");

    void SetText(Phrase text) { ::SetText(*_text, std::move(text)); }
    // Call this after each change of the text or the language.
    void FitHeight();

private:
    Ref<Label> _text;
};
