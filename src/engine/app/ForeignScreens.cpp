#include "engine/app/ForeignScreens.h"

#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/frame/Wait.h"

Task<> ForeignScreens::RunForeignScreen(std::shared_ptr<IForeignScreen> screen)
{
    co_await Wait::EndOfFrame();
    _isOpen = true;
    _app.SetFocus(false);
    _app.SetPaused(true);
    Guarded("foreign screen", [&] { screen->Run(); });
    _isOpen = false;
    _app.SetPaused(false);
    _app.SetFocus(true);
    co_await Wait::NextFrame();
}
