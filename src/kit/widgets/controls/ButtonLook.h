#pragma once

#include "engine/controls/Button.h"
#include "engine/tweens/Tween.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Caption.h"

#include <string>

// Shows whether the button on its node is pressed or disabled: the panel changes, and the content sinks with it.
class ButtonLook : public Component
{
public:
    struct Panels
    {
        std::string Up;
        // If one of these is empty, the button does not show that state.
        std::string Down;
        std::string Off;
        // The height of the darker lower edge of the panel.
        float Lip = 8;
    };

    // The face is the node that contains the text and picture of the button.
    ButtonLook(Panels panels, Node& face) : _panels(std::move(panels)), _face(face) {}

    void SetPanels(Panels panels);
    // Makes the button look disabled although it still accepts taps.
    void SetLooksDisabled(bool looksOff);
    // For buttons with a text or picture on them.
    void SetText(Phrase phrase);
    void SetPicture(std::string picture);

    void OnCreate() override;
    void OnEnable() override { Show(false); }

private:
    struct OriginalColor
    {
        Ref<Graphic> Target;
        Color Normal;
    };

    void OnLookChange() { Show(true); }
    void Show(bool isAnimated);
    void SetFaded(bool isFaded);

    Panels _panels;
    Ref<Node> _face;
    Tween _sinking;
    bool _isSunk = false;
    bool _looksDisabled = false;
    // The original colours of text and pictures, for when the button no longer looks disabled.
    std::vector<OriginalColor> _originalColors;
};
