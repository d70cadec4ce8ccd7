#pragma once

#include "game/screens/router/RouterObjectsManager.h"

class DialogsManager;

// The screen on which levels are played, with the services that only levels need. From back to front:
//
//     Layout/BoardArea/Board   the words
//     Layout/BoardArea/Strip   where the chosen letters appear, 96 units high
//     Layout/ControlPanel      the letters to choose from and the helpers
//     Header, FinalScreen, the modes
//     Entities                 the pool of rows, slots and letters; what flies over the screen flies here
//
// Sea and beach are a separate node behind it, because they stay while the screens change.
class GamePanel : public Component, public IRouterSetupListener
{
public:
    static GamePanel& Build(Node& parent);

    void Construct(DialogsManager& dialogs);
    void OnSetup() override { _scenery->SetActive(true); }
    // Call it when another screen covers this one. Hides the scenery and sets it back to the beach by day, until a
    // daily level or a dive is announced.
    void OnCovered();

private:
    Ref<Node> _scenery;
    Ref<Node> _strip;
};
