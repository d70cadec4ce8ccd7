#include "game/screens/navigation/NavBarFrameRouterController.h"

void NavBarFrameRouterController::UpdateListeners()
{
    _startListeners.Collect(GetNode());
    _setupListeners.Collect(GetNode());
    _activateListeners.Collect(GetNode());
    _freezeListeners.Collect(GetNode());
    _thawListeners.Collect(GetNode());
    _hideListeners.Collect(GetNode());
    _resetListeners.Collect(GetNode());
}
