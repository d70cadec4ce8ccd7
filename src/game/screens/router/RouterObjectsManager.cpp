#include "game/screens/router/RouterObjectsManager.h"

void RouterObjectsManager::UpdateListeners()
{
    _startListeners.Collect(GetNode());
    _setupListeners.Collect(GetNode());
    _resetListeners.Collect(GetNode());
    _backListeners.Collect(GetNode());
}
