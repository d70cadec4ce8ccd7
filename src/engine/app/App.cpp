#include "engine/app/App.h"

#include "base/log/ExceptionLog.h"
#include "engine/app/IPainter.h"
#include "engine/layout/SafeArea.h"

#include <utility>

App::App(AppWorld world)
    : _world(std::move(world)),
      _foreignScreens(*_world.Clock, _world.Threads),
      _clocks(*_world.Clock),
      _queues(_clocks, _world.Threads),
      _preferences(_world.DataFolder / "player.dat", _world.Threads > 0 ? Survives::PowerCut : Survives::Crash),
      _files(_world.DataFolder / "files"),
      _texts(_world.Resources / "documents.pack"),
      _pictures(_world.Resources),
      _fonts(_world.Resources / "fonts"),
      _audio(_clocks, _world.Resources / "sounds"),
      _pointer(_input, &_textInput),
      _random(_world.Seed),
      _services("App"),
      _date(_clocks.LocalTicks())
{
    _services.Bind<SafeArea>();
    _services.BindInstance(*this);
    _services.BindInstance(_clocks);
    _services.BindInstance(_queues);
    _services.BindInstance(_tweens);
    _services.BindInstance(_lifeCycle);
    _services.BindInstance(_preferences);
    _services.BindInstance(_files);
    _services.BindInstance(_texts);
    _services.BindInstance(_pictures);
    _services.BindInstance(_fonts);
    _services.BindInstance(_audio);
    _services.BindInstance(_input);
    _services.BindInstance(_pointer);
    _services.BindInstance(_textInput);
    _services.BindInstance(_animations);
    _services.BindInstance(_foreignScreens);
    _services.BindInstance(_random);
}

App::~App()
{
    Close();
}

void App::Close()
{
    _foreignScreens.CloseCurrent();
    _stage.reset();
    _services.Dispose();
}

void App::Show(std::string name, Stage::Builder build)
{
    _nextStage = [this, name = std::move(name), build = std::move(build)]
    {
        _stage = std::make_unique<Stage>(name, _services, CanvasSize(_world.WindowSize));
        build(*_stage);
        _stage->Start();
    };
}

void App::Step(double seconds)
{
    if (_isPaused)
        return;
    _foreignScreens.IsOpen() ? StepForeignScreen(seconds) : StepGame(seconds);
    _preferences.Flush();
    if (_painter)
        _painter->Present();
    if (_foreignScreens.IsBusy() && !_foreignScreens.IsOpen())
        OpenForeignScreen();
    if (_foreignScreens.IsOpen() && _foreignScreens.Current()->IsClosed())
        CloseForeignScreen();
}

bool App::DetectDateJump()
{
    const int64_t before = std::exchange(_date, _clocks.LocalTicks());
    return std::abs(_date - before) > TimeSpan::TicksPerMinute;
}

void App::StepGame(double seconds)
{
    _clocks.BeginFrame(seconds);
    // No event reports that the machine has slept or that its clock was changed. A short pause makes every feature
    // check the date.
    if (DetectDateJump())
    {
        SetPaused(true);
        SetPaused(false);
    }
    _foreignScreens.Step(seconds);
    ChangeStage();
    _queues.RunEarlyUpdate();
    if (_stage)
        _pointer.Dispatch(_stage->Nodes);
    if (_stage)
        _stage->Nodes.Start();
    _queues.RunPostedWork();
    if (_stage)
        UpdateStage(float(_clocks.FrameTime()));
    _queues.RunEndOfFrame();
    if (_stage)
        _stage->Nodes.EndFrame();
}

void App::StepForeignScreen(double seconds)
{
    _world.Clock->OnFrame(seconds);
    _foreignScreens.Step(seconds);
    if (!_stage)
        return;
    // The window may have been resized.
    _stage->Nodes.Layout();
    if (_painter)
        _painter->Draw(_stage->Nodes, &ForeignStage()->Nodes);
}

void App::OpenForeignScreen()
{
    _pointer.Interrupt();
    _isCovered = true;
    UpdateGameFocus();
    UpdateGamePause();
    _foreignScreens.OpenNext(_stage ? _stage->Services : _services, CanvasSize(_world.WindowSize));
}

void App::CloseForeignScreen()
{
    _foreignScreens.CloseCurrent();
    _isCovered = false;
    UpdateGamePause();
    UpdateGameFocus();
}

void App::ChangeStage()
{
    if (const auto next = std::exchange(_nextStage, nullptr))
    {
        _keepsPicture = _stage != nullptr;
        _stage.reset();
        next();
    }
}

void App::UpdateStage(float seconds)
{
    _stage->Nodes.Update(seconds);
    _services.Tick();
    _stage->Services.Tick();
    _pointer.NotifyTouch();
    _tweens.Update(seconds, float(_clocks.UnscaledFrameTime()));
    _stage->Nodes.LateUpdate();
    _stage->Services.LateTick();
    _services.LateTick();
    _stage->Nodes.Layout();
    if (_painter && !std::exchange(_keepsPicture, false))
        _painter->Draw(_stage->Nodes, nullptr);
}

void App::SetWindowSize(Vec2 pixels)
{
    _world.WindowSize = pixels;
    if (_stage)
        _stage->Nodes.SetSize(CanvasSize(pixels));
    if (Stage* foreign = ForeignStage())
        foreign->Nodes.SetSize(CanvasSize(pixels));
}

void App::SetPaused(bool isPaused)
{
    if (std::exchange(_isPaused, isPaused) != isPaused && ForeignStage())
        ForeignStage()->Nodes.NotifyPause(isPaused);
    UpdateGamePause();
}

void App::UpdateGamePause()
{
    const bool isPaused = _isPaused || _isCovered;
    if (std::exchange(_isGamePaused, isPaused) == isPaused)
        return;
    _date = _clocks.LocalTicks();
    if (_stage)
        _stage->Nodes.NotifyPause(isPaused);
    _lifeCycle.NotifyPause(isPaused);
    if (isPaused)
        SaveNow();
}

void App::SetFocus(bool hasFocus)
{
    if (std::exchange(_hasFocus, hasFocus) != hasFocus && ForeignStage())
        ForeignStage()->Nodes.NotifyFocus(hasFocus);
    UpdateGameFocus();
}

void App::UpdateGameFocus()
{
    const bool hasFocus = _hasFocus && !_isCovered;
    if (std::exchange(_hasGameFocus, hasFocus) == hasFocus)
        return;
    if (_stage)
        _stage->Nodes.NotifyFocus(hasFocus);
    _lifeCycle.NotifyFocus(hasFocus);
    if (!hasFocus)
        SaveNow();
}

void App::Quit()
{
    if (ForeignScreen* screen = _foreignScreens.Current(); screen && screen->AnswersBeforeQuit())
    {
        // The answer passes through several queues, each of which takes a frame.
        constexpr int framesToAnswer = 10;
        screen->Close();
        SetPaused(false);
        for (int i = 0; i < framesToAnswer; ++i)
            Step(0);
    }

    // Phones pause a game before they end it, but a desktop just closes the window. The game is paused here in both
    // cases.
    SetPaused(true);
    if (_stage)
        _stage->Nodes.NotifyQuit();
    _lifeCycle.NotifyQuit();
    SaveNow();
}

void App::SaveNow()
{
    // Some services write their state only at the end of a frame.
    if (_stage)
        _stage->Services.LateTick();
    _services.LateTick();
    _preferences.Flush();
    _preferences.WaitForDisk();
}

Vec2 App::CanvasSize(Vec2 window)
{
    constexpr float phone = 9.f / 16;
    const float aspect = window.X / window.Y;
    return aspect <= phone ? Vec2{1080, 1080 / aspect} : Vec2{1920 * aspect, 1920};
}
