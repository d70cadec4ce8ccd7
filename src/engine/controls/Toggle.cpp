#include "engine/controls/Toggle.h"

void Toggle::SetOn(bool isOn)
{
    if (_isOn == isOn)
        return;
    _isOn = isOn;
    if (isOn && _group)
        _group->TurnOthersOff(*this);
    OnValueChanged(isOn);
}

void Toggle::OnPointerClick(PointerEvent&)
{
    if (_isInteractable && !(_isOn && _group))
        SetOn(!_isOn);
}

void ToggleGroup::Add(Toggle& toggle)
{
    if (toggle._group)
        toggle._group->Remove(toggle);
    toggle._group = this;
    std::erase_if(_toggles, [](const auto& other) { return !other; });
    _toggles.push_back(toggle);
    if (toggle.IsOn())
        TurnOthersOff(toggle);
}

void ToggleGroup::Remove(Toggle& toggle)
{
    std::erase(_toggles, Ref<Toggle>(toggle));
    toggle._group = nullptr;
}

Toggle* ToggleGroup::Active() const
{
    for (const auto& toggle : _toggles)
        if (toggle && toggle->IsOn())
            return toggle.Get();
    return nullptr;
}

void ToggleGroup::TurnOthersOff(const Toggle& toggle)
{
    // A listener may add or remove toggles.
    const std::vector<Ref<Toggle>> toggles = _toggles;
    for (const auto& other : toggles)
        if (other && other != &toggle)
            other->SetOn(false);
}
