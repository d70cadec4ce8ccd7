#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

#include <vector>

class NavBarController;
class SoundManager;

// Animates the celebration on its node. The screen's controls are hidden until it ends.
class AquariumCompleteAnimator : public Component
{
public:
    AquariumCompleteAnimator(Node& controls, Node& effects, std::vector<Ref<Node>> texts, Node& button)
        : _controls(controls),
          _effects(effects),
          _texts(std::move(texts)),
          _button(button)
    {
    }

    Sequence PlayShowAquariumComplete();
    Sequence PlayHideAquariumComplete();

private:
    void SetPanelVisible(bool isVisible);
    void StartEffect();
    void AppendPop(const Sequence& sequence, Node& node) const;

    Service<NavBarController> _navBar;
    Service<SoundManager> _sounds;
    Ref<Node> _controls;
    Ref<Node> _effects;
    std::vector<Ref<Node>> _texts;
    Ref<Node> _button;
};
