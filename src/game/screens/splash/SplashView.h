#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"

class InputController;

// The first picture of the game: the cove above and below the water, its name, and how far the start has come.
class SplashView : public Component
{
public:
    static SplashView& Build(Node& parent);

    // Shows the icon of one of the game's places. Call this only once: a second icon would cover the first.
    void ShowPack(const std::string& icon);
    // From 0 to 1; the text is written by the caller.
    void ShowProgress(float progress, std::string text);
    // Fades out and destroys the splash screen. Nothing can be touched until then.
    void FadeAway(InputController& input);

private:
    Ref<Image> _pack;
    Ref<Label> _percent;
    Ref<Image> _bar;
};
