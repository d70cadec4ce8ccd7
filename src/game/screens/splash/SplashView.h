#pragma once

#include "engine/drawing/Image.h"
#include "engine/drawing/Label.h"

// The first picture of the game: the cove above and below the water, its name, and how far the start has come.
class SplashView : public Component
{
public:
    static SplashView& Build(Node& parent);

    // "Filling the cove …"
    void SetTitle(std::string text) { _title->SetText(std::move(text)); }
    // From 0 to 1; the text is written by the caller.
    void ShowProgress(float progress, std::string text);

private:
    Ref<Label> _title;
    Ref<Label> _percent;
    Ref<Image> _bar;
};
