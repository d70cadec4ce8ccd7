#include "engine/app/ForeignScreens.h"

#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"

#include <algorithm>

Task<> ForeignScreens::RunForeignScreen(std::shared_ptr<ForeignScreen> screen)
{
    _screens.push_back(screen);
    const auto isOver = [this, asked = screen.get()]
    { return std::ranges::none_of(_screens, [asked](const auto& other) { return other.get() == asked; }); };
    co_await Wait::Until(isOver);
}

void ForeignScreens::OpenNext(Container& parent, Vec2 size)
{
    const UseOwnFrames frames(*this);
    _openScreen = std::make_unique<OpenScreen>(parent, size);
    Stage& view = _openScreen->View;
    view.Services.BindInstance(_clocks);
    view.Services.BindInstance(_queues);
    view.Services.BindInstance(_tweens);
    view.Services.BindInstance(_openScreen->Input);
    view.Services.BindInstance(_openScreen->Keyboard);
    view.Services.BindInstance(_openScreen->Pointer);
    // A screen that was built only halfway might have no way out, so it is closed at once.
    if (!Guarded("foreign screen", [&] { Current()->Build(view.Nodes.Root()); }))
        Current()->Close();
    view.Start();
    view.Nodes.Layout();
}

void ForeignScreens::Step(double seconds)
{
    // Without an open screen, new tweens and waits belong to the game, even if a wait of an earlier screen starts them.
    std::optional<UseOwnFrames> frames;
    if (_openScreen)
        frames.emplace(*this);
    _clocks.Advance(seconds);
    _queues.RunEarlyUpdate();
    Scene* nodes = _openScreen ? &_openScreen->View.Nodes : nullptr;
    if (nodes)
    {
        _openScreen->Pointer.Dispatch(*nodes);
        if (_openScreen->Pointer.IsBackPressed() && !Current()->IsClosed())
            Guarded("foreign screen", [&] { Current()->OnBack(); });
        nodes->Start();
    }
    _queues.RunPostedWork();
    if (nodes)
    {
        if (!Current()->IsClosed())
            Guarded("foreign screen", [&] { Current()->OnUpdate(float(seconds)); });
        nodes->Update(float(seconds));
    }
    _tweens.Update(float(seconds));
    if (nodes)
    {
        nodes->LateUpdate();
        nodes->Layout();
    }
    _queues.RunEndOfFrame();
    if (nodes)
        nodes->EndFrame();
}

void ForeignScreens::CloseCurrent()
{
    if (!_openScreen)
        return;
    const UseOwnFrames frames(*this);
    _openScreen.reset();
    _screens.pop_front();
}
