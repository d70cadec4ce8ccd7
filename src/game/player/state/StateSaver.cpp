#include "game/player/state/StateSaver.h"

#include "base/log/ExceptionLog.h"

#include <utility>

StateSaver::StateSaver(Preferences& preferences, AppLifeCycleController& lifeCycle)
    : _preferences(preferences),
      _lifeCycle(lifeCycle)
{
    _lifeCycle.AddLifeCycleItem(*this);
}

StateSaver::~StateSaver()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

void StateSaver::Register(ISavableContainer& container)
{
    _containers.push_back(&container);
}

void StateSaver::Save()
{
    if (!std::exchange(_isDirty, false))
        return;
    for (ISavableContainer* container : _containers)
        Guarded("state container", [container] { container->Save(); });
}

void StateSaver::OnAppFocus(bool hasFocus)
{
    if (!hasFocus)
        SaveToDisk();
}

void StateSaver::OnAppPause(bool isPaused)
{
    if (isPaused)
        SaveToDisk();
}

void StateSaver::SaveToDisk()
{
    Save();
    _preferences.Flush();
}
