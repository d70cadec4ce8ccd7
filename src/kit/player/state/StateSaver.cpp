#include "kit/player/state/StateSaver.h"

#include "base/log/ExceptionLog.h"

#include <utility>

void StateSaver::LateTick()
{
    if (!std::exchange(_isDirty, false))
        return;
    for (ISavableContainer* container : _containers)
        Guarded("state container", [container] { container->Save(); });
}
