#pragma once

#include "engine/controls/Button.h"

// The base of views that adapt the look of a button to the state of a feature. Add them to the button's node.
class BaseButtonView : public Component
{
public:
    ::Button& Button() const { return *Find<::Button>(); }
    void SetActive(bool isActive) { GetNode().SetActive(isActive); }
    virtual void UpdateView() = 0;
};
