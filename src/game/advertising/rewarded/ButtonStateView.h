#pragma once

#include "engine/nodes/Component.h"

#include <vector>

class Image;

class IButtonStateView
{
public:
    virtual ~IButtonStateView() = default;

    virtual void UpdateState(bool isAvailable) = 0;
};

// Turns the button of its node grey while its offer is unavailable. The button can still be tapped.
class ButtonStateView : public Component, public IButtonStateView
{
public:
    // Adds a picture that turns grey together with the button.
    void AddStateImage(Image& image);

    void UpdateState(bool isAvailable) override;

private:
    std::vector<Ref<Image>> _stateImages;
};
