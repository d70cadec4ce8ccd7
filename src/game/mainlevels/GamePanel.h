#pragma once

#include "game/screens/router/RouterObjectsManager.h"

class DialogsManager;

// The screen on which levels are played, with the services that only levels need. From back to front:
//
//     Layout/BoardArea/Board   the words
//     Layout/BoardArea/Strip   where the chosen letters stand, 96 high
//     Layout/ControlPanel      the letters to choose from and the helpers
//     Header, FinalScreen, the modes
//     Entities                 the pool of rows, slots and letters; what flies over the screen flies here
//
// Sea and beach lie behind it as a node of their own: they stay while the screens change.
class GamePanel : public Component, public IRouterSetupListener
{
public:
    static GamePanel& Build(Node& parent);

    void Construct(DialogsManager& dialogs);
    void OnSetup() override { _scenery->SetActive(true); }
    // Another screen covers everything. What lies behind it is the beach by day, until another level is announced.
    void OnCovered();

private:
    Ref<Node> _scenery;
    Ref<Node> _strip;
};
