#pragma once

#include "engine/controls/Toggle.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

// A language to choose, with its name in that language. The selected one is blue and has a tick; selecting it plays a
// sound.
class LanguageToggleView : public Component
{
public:
    static Toggle& AddTo(Node& parent, const Place& place);

    LanguageToggleView(Label& name, Image& tick) : _name(name), _tick(tick) {}

    void SetName(const std::string& name) { _name->SetText(name); }
    void SetSelected(bool isSelected);

private:
    Ref<Label> _name;
    Ref<Image> _tick;
    Service<SoundManager> _sounds;
};
