#include "game/screens/navigation/NavBarFrameRouterController.h"

void NavBarFrameRouterController::UpdateListeners()
{
    Collect(_startListeners);
    Collect(_setupListeners);
    Collect(_activateListeners);
    Collect(_freezeListeners);
    Collect(_hideListeners);
    Collect(_resetListeners);
}
