#pragma once

#include "kit/widgets/Shapes.h"

// What a tutorial says, on a card that is as high as the text needs.
class TutorialMessage : public Component
{
public:
    static TutorialMessage& AddTo(Image& card, Phrase text = "");

    void SetText(Phrase text) { ::SetText(*_text, std::move(text)); }
    // After each change of text or language.
    void FitHeight();

private:
    Ref<Label> _text;
};
