#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

class Image;
class Label;
class SoundManager;

// The picture and the text of the energy dialog. They change when the energy has become full.
class DepthSecretsEnergyRestoreDialogView : public Component
{
public:
    static DepthSecretsEnergyRestoreDialogView& Build(Node& panel, Node& timer);

    void SetMaxEnergy(int value) { _maxEnergy = value; }
    void ResetState();
    // Returns an empty sequence while the energy is not full.
    Sequence TrySwitchState(int newEnergy, float time);

private:
    void ShowFullText();

    Ref<Image> _outOfEnergy;
    Ref<Image> _fullEnergy;
    Ref<Label> _text;
    Ref<Node> _timer;
    Service<SoundManager> _sounds;
    int _maxEnergy = 0;
};
