#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;
class LongText;
class Slider;

// Shows a document of the configuration as it counts now.
class CheatConfigsDialogController : public BaseDialogController
{
public:
    static CheatConfigsDialogController& Build(Node& parent);

    void Setup(const std::string& configName, const std::string& text);
    // With one member on each line; a text that is no JSON stays as it is.
    static std::string FormatJson(const std::string& text);

    void OnInitialize() override;

private:
    void SetFontSize(float size);

    Ref<Label> _name;
    Ref<LongText> _text;
    Ref<Slider> _fontSize;
    Ref<Label> _fontSizeValue;
};
