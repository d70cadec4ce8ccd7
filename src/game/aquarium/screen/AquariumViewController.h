#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"
#include "game/aquarium/AquariumId.h"

class AquariumPlayerSettings;
class AquariumView;
class InputController;
class SoundManager;

// Keeps one aquarium on the screen and tells the other parts of the screen which one.
class AquariumViewController : public Component
{
public:
    static AquariumViewController& Build(Node& parent);

    Event<AquariumView*> OnAquariumShow;
    Event<AquariumView*> OnAquariumHide;

    // Null while the screen is not set up.
    AquariumView* View() const { return _view.Get(); }

    // Fades from one aquarium to the other. Returns false for an aquarium that the player has not reached.
    bool TrySwitchAquarium(AquariumId id);
    void ShowAquariumInstant(AquariumId id);
    // Shows the aquarium only if there is none yet.
    void SetupAquarium(AquariumId id);
    // Raises OnAquariumShow again for the aquarium on the screen.
    void OnAquariumShown();
    void DestroyAquarium();

private:
    Sequence HideAquarium();
    Sequence ShowAquarium(AquariumId id);

    Service<AquariumPlayerSettings> _settings;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
    // Plain water, seen only while an aquarium fades.
    Ref<Node> _water;
    Ref<AquariumView> _view;
    Tween _switchTween;
};
