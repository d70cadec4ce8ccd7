#include "kit/player/state/SaveContainer.h"

#include "base/log/ExceptionLog.h"

#include <utility>

void SaveContainer::LateTick()
{
    if (!std::exchange(_isDirty, false))
        return;
    for (ISavableContainer* container : _containers)
        Guarded("state container", [container] { container->Save(); });
}
