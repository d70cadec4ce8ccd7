#pragma once

#include "engine/controls/Button.h"

// Keeps a button in the look that its feature asks for. It is added to the node of the button.
class BaseButtonView : public Component
{
public:
    ::Button& Button() const { return *Find<::Button>(); }
    void SetActive(bool isActive) { GetNode().SetActive(isActive); }
    virtual void UpdateView() = 0;
};
