#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "services/device/DeviceCategory.h"

class App;
class Device;

// The lower part of the game screen, with the letters and the helpers. It gets at least the height that suits the
// device; its content is designed for one height and scales with it.
class ControlPanel : public Component
{
public:
    static constexpr float DesignHeight = 816;

    static ControlPanel& Build(Node& parent);

    // Everything on the panel belongs here: at least 1080 × 816 units.
    Node& Content() const { return *_content; }

    // Phone or tablet, as the size of the screen tells.
    DeviceCategory Category() const { return _category; }
    void SetCategory(DeviceCategory category);
    Event<DeviceCategory> OnDeviceCategoryChanged;

    // Shrinks the panel to leave more room for the board: 0 is the full height, 1 the smallest.
    void SetShrinkFraction(float fraction);

    void OnCreate() override { UpdateMinHeight(); }
    void OnResize() override;

private:
    void UpdateMinHeight();
    void UpdateLayoutElement();

    Service<const App> _app;
    Service<const Device> _device;
    Ref<Node> _content;
    DeviceCategory _category = DeviceCategory::Phone;
    float _shrinkFraction = 0;
};
