#include "game/screens/router/RouterObjectsManager.h"

void RouterObjectsManager::UpdateListeners()
{
    Collect(_startListeners);
    Collect(_setupListeners);
    Collect(_resetListeners);
    Collect(_backListeners);
}
