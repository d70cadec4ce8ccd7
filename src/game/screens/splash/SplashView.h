#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"

class InputController;

// The first picture of the game: the cove above and below the water, its name, and how far the start has come.
class SplashView : public Component
{
public:
    static SplashView& Build(Node& parent);

    // One of the places that the game leads to; once.
    void ShowPack(const std::string& icon);
    // From 0 to 1; the text is written by the caller.
    void ShowProgress(float progress, std::string text);
    // Uncovers the scene that it lies on, and is gone. Nothing can be touched before.
    void FadeAway(InputController& input);

private:
    Ref<Image> _pack;
    Ref<Label> _percent;
    Ref<Image> _bar;
};
