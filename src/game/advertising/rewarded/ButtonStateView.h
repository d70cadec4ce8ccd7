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

// Shows the button of its node grey while what it offers is not there. The button still takes taps.
class ButtonStateView : public Component, public IButtonStateView
{
public:
    // A picture beside the button's own face that turns grey with it.
    void AddStateImage(Image& image);

    void UpdateState(bool isAvailable) override;

private:
    std::vector<Ref<Image>> _stateImages;
};
