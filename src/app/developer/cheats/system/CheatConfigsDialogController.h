#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;
class LongText;
class Slider;

// Shows one configuration document, as it is in effect.
class CheatConfigsDialogController : public BaseDialogController
{
public:
    static CheatConfigsDialogController& Build(Node& parent);

    void Setup(const std::string& configName, const std::string& text);
    // Puts each member on its own line. Text that is not JSON stays unchanged.
    static std::string FormatJson(const std::string& text);

    void OnInitialize() override;

private:
    void SetFontSize(float size);

    Ref<Label> _name;
    Ref<LongText> _text;
    Ref<Slider> _fontSize;
    Ref<Label> _fontSizeValue;
};
