#pragma once

#include "kit/widgets/Shapes.h"

class LongText;

// Shows the newest lines of the log over the lower part of everything. It takes no touch outside itself.
class MobileConsole : public Component
{
public:
    static MobileConsole& Build(Node& parent);

    // Of the console that the first call of SetVisible makes.
    TextStyle DefaultFontAsset = Style::SecondLine;

    void SetVisible(bool isVisible);

    void OnLateUpdate() override;

private:
    Ref<LongText> _lines;
    uint64_t _shownCount = 0;
};
