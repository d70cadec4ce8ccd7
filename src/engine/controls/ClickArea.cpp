#include "engine/controls/ClickArea.h"

#include "engine/controls/Button.h"

void ClickArea::AddActionButton(Button& button)
{
    button.OnClick.Add(this, &ClickArea::Click);
}

void ClickArea::Click()
{
    if (_isInteractable)
        OnClick();
}
