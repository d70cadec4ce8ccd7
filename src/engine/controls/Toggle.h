#pragma once

#include "base/events/Event.h"
#include "engine/input/ISwitchable.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

class ToggleGroup;

// A switch that is on or off. In a group, a tap on the one that is on does nothing.
class Toggle : public Component, public ITouchTarget, public ISwitchable, public IPointerClick
{
public:
    explicit Toggle(bool isOn = false) : _isOn(isOn) {}

    // Only when the value has really changed.
    Event<bool> OnValueChanged;

    bool IsOn() const { return _isOn; }
    void SetOn(bool isOn);
    bool IsInteractable() const override { return _isInteractable; }
    void SetInteractable(bool isInteractable) { _isInteractable = isInteractable; }

    Vec2 MinTouchSize() const override { return TouchArea::FingerSize; }
    void OnPointerClick(PointerEvent& event) override;

private:
    friend class ToggleGroup;

    Ref<ToggleGroup> _group;
    bool _isOn;
    bool _isInteractable = true;
};

// At most one toggle of a group is on. Turning one on turns the others off, whose OnValueChanged is raised first.
class ToggleGroup : public Component
{
public:
    void Add(Toggle& toggle);
    void Remove(Toggle& toggle);
    // The one that is on, or null.
    Toggle* Active() const;

private:
    friend class Toggle;
    void TurnOthersOff(const Toggle& toggle);

    std::vector<Ref<Toggle>> _toggles;
};
