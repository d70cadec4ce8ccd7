#pragma once

#include "engine/tweens/Tween.h"
#include "kit/texts/LocalizedText.h"

// A part of a final screen that is hidden at first and fades in and out as a whole: a line of text, or a button with
// text. Add it to the node that should fade.
class FinalScreenElementView : public Component
{
public:
    explicit FinalScreenElementView(Label* text = nullptr) : _text(text) {}
    void OnCreate() override { Hide(); }

    void UpdateText(Phrase text) { SetText(*_text, std::move(text)); }
    void Hide() { GetNode().SetOpacity(0); }
    Tween GetAppearAnimation(float duration)
    {
        Hide();
        return Tween::Fade(this, 1, duration);
    }
    Tween GetFadeAnimation(float duration) { return Tween::Fade(this, 0, duration); }

private:
    Ref<Label> _text;
};
