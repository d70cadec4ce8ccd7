#pragma once

#include "kit/widgets/Shapes.h"

class LongText;

// Shows the newest lines of the log over the lower part of the screen. Touches elsewhere still reach the game.
class MobileConsole : public Component
{
public:
    static MobileConsole& Build(Node& parent);

    // The style of the text. It must be set before the first call of SetVisible, which creates the text.
    TextStyle DefaultFontAsset = Style::SecondLine;

    void SetVisible(bool isVisible);

    void OnLateUpdate() override;

private:
    Ref<LongText> _lines;
    uint64_t _shownCount = 0;
};
