#pragma once

#include "engine/controls/Button.h"
#include "engine/tweens/Tween.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Caption.h"

#include <string>

// Shows whether the button beside it is pressed or switched off: its panel changes, and what stands on it sinks.
class ButtonLook : public Component
{
public:
    struct Panels
    {
        std::string Up;
        // Empty means that there is none: the button never looks so.
        std::string Down;
        std::string Off;
        // The darker edge below, on which everything pressable stands.
        float Lip = 8;
    };

    // The face holds what stands on the button.
    ButtonLook(Panels panels, Node& face) : _panels(std::move(panels)), _face(face) {}

    void SetPanels(Panels panels);
    // It looks switched off, but still takes taps.
    void SetLooksOff(bool looksOff);
    // For buttons with a text or picture on them.
    void SetText(Phrase phrase);
    void SetPicture(std::string picture);

    void OnCreate() override;
    void OnEnable() override { Show(false); }

private:
    struct Ink
    {
        Ref<Graphic> Shown;
        Color Normal;
    };

    void OnLookChange() { Show(true); }
    void Show(bool isAnimated);
    void SetFaded(bool isFaded);

    Panels _panels;
    Ref<Node> _face;
    Tween _sinking;
    bool _isSunk = false;
    bool _looksOff = false;
    // What the things on the face looked like before the button was switched off.
    std::vector<Ink> _inks;
};
