#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "services/device/DeviceCategory.h"

class App;
class Device;

// The lowest part of the game screen, where the finger is at home: letters and helpers. The screen leaves it at least
// the height that suits the device; what stands on it is drawn for one height and scales with the panel.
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

    // Leaves a little more room to the board: from 0, none, to 1, all that it can spare.
    void SetShrinking(float part);

    void OnCreate() override { UpdateMinHeight(); }
    void OnResize() override;

private:
    void UpdateMinHeight();
    void UpdateLayoutElement();

    Service<const App> _app;
    Service<const Device> _device;
    Ref<Node> _content;
    DeviceCategory _category = DeviceCategory::Phone;
    float _shrinking = 0;
};
