#include "engine/frame/ForeignScreens.h"

#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"

ForeignScreens::ForeignScreens(AppLifeCycleController& lifeCycle, Preferences& preferences)
    : _lifeCycle(lifeCycle),
      _preferences(preferences)
{
}

Task<> ForeignScreens::RunForeignScreen(std::shared_ptr<IForeignScreen> screen)
{
    co_await Wait::EndOfFrame();
    _isOpen = true;
    _lifeCycle.NotifyFocus(false);
    _lifeCycle.NotifyPause(true);
    _preferences.Flush();
    Guarded("foreign screen", [&] { screen->Run(); });
    _isOpen = false;
    _lifeCycle.NotifyPause(false);
    _lifeCycle.NotifyFocus(true);
    co_await Wait::NextFrame();
}
