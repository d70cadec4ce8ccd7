#include "kit/widgets/controls/Switch.h"

#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"

void SwitchLook::OnCreate()
{
    Find<Toggle>()->OnValueChanged.Add(this, &SwitchLook::OnValueChanged);
    Find<Image>()->SetPicture(Find<Toggle>()->IsOn() ? "panels/toggle-on" : "panels/toggle-off");
    _thumb->SetPosition({ThumbX(), _thumb->Position().Y});
}

float SwitchLook::ThumbX() const
{
    return Find<Toggle>()->IsOn() ? 32 : -32;
}

void SwitchLook::OnValueChanged()
{
    Find<Image>()->SetPicture(Find<Toggle>()->IsOn() ? "panels/toggle-on" : "panels/toggle-off");
    // Stop only this tween: another one may be shrinking the pressed thumb.
    _sliding.Kill();
    _sliding = Tween::MoveX(*_thumb, ThumbX(), Motion::Release).SetEase(Ease::OutBack);
}

Toggle& AddSwitch(Node& parent, Place place, bool isOn)
{
    place.SizeDelta = {136, 72};
    Node& node = parent.AddNode("Switch", place);
    node.Add<Image>();
    auto& toggle = node.Add<Toggle>(isOn);
    node.Add<ToggleAudioController>(AudioName::ButtonCommon);
    Image& thumb = AddImage(node, Place::Center({60, 60}, {0, 2}), "panels/toggle-thumb");
    node.Add<SwitchLook>(thumb.GetNode());
    node.Add<PressLook>(thumb.GetNode());
    return toggle;
}
