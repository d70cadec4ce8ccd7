#pragma once

#include "base/random/Random.h"
#include "engine/app/ForeignScreens.h"
#include "engine/app/Stage.h"
#include "engine/audio/Audio.h"
#include "engine/drawing/pictures/Pictures.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/frame/FrameQueues.h"
#include "engine/input/PointerInput.h"
#include "engine/input/TextInput.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/Files.h"
#include "engine/resources/TextResources.h"
#include "engine/tweens/AnimationsManager.h"
#include "engine/tweens/Tweens.h"

#include <filesystem>
#include <memory>

class IPainter;

// The world that the game runs in. The start of the program, tests and journeys choose it.
struct AppWorld
{
    std::unique_ptr<IMachineClock> Clock;
    // Where the player's data lie.
    std::filesystem::path DataFolder;
    // Where pictures, texts, sounds and fonts lie.
    std::filesystem::path Resources;
    // In pixels.
    Vec2 WindowSize{1080, 1920};
    // 0 does all work on the main thread, so that every run is the same.
    int Threads = 0;
    // Where chance begins; another one for each start of a real game.
    uint32_t Seed = 1;
};

// The running game: owns everything and takes one step a frame.
class App : public Object
{
public:
    explicit App(AppWorld world);
    ~App() override;

    // Services that live as long as the process: those of the engine, and what the game adds.
    Container& Services() { return _services; }

    // Replaces the stage at the beginning of the next frame.
    void Show(std::string name, Stage::Builder build);
    // Null before the first frame.
    Stage* CurrentStage() { return _stage.get(); }

    // What the player looks at and touches: an open foreign screen, else the stage of the game.
    Stage* FrontStage() { return _foreignScreens.IsOpen() ? ForeignStage() : CurrentStage(); }
    // Null while none is open.
    Stage* ForeignStage() { return _foreignScreens.IsOpen() ? &_foreignScreens._open->View : nullptr; }

    // One frame, of the game or of the foreign screen over it. Nothing moves while the game is paused.
    void Step(double seconds);

    // What the system reports; it goes to the front stage.
    PointerInput& Pointer() { return _foreignScreens.IsOpen() ? _foreignScreens._open->Pointer : _pointer; }
    TextInput& Keyboard() { return _foreignScreens.IsOpen() ? _foreignScreens._open->Keyboard : _textInput; }
    Vec2 WindowSize() const { return _world.WindowSize; }
    void SetWindowSize(Vec2 pixels);
    void SetPaused(bool isPaused);
    void SetFocus(bool hasFocus);
    // The game wants to end: whoever runs its frames calls Quit after this one.
    void RequestQuit() { _isQuitRequested = true; }
    bool IsQuitRequested() const { return _isQuitRequested; }
    // The last words: everything is stored afterwards.
    void Quit();
    // Ends the stage and all services; the destructor does the same.
    void Close();

    // Shows the scene from now on; without one the game runs unseen.
    void SetPainter(IPainter* painter) { _painter = painter; }

    // Canvas units: 1080 wide on phones, 1920 high on everything wider.
    static Vec2 CanvasSize(Vec2 window);

private:
    // Whether it is another time than one frame after the last one.
    bool HasDateJumped();
    void StepGame(double seconds);
    void StepForeignScreen(double seconds);
    void OpenForeignScreen();
    void CloseForeignScreen();
    // The game hears of a pause or a lost focus once, whether the system or a foreign screen is the cause.
    void TellPause();
    void TellFocus();
    void ChangeStage();
    void UpdateStage(float seconds);
    // Writes what the last moments have changed; the system may end the process at any time.
    void Store();

    AppWorld _world;
    // Before the waits and tweens of the game: the youngest ones are those that run.
    ForeignScreens _foreignScreens;
    Clocks _clocks;
    FrameQueues _queues;
    Tweens _tweens;
    AppLifeCycleController _lifeCycle;
    Preferences _preferences;
    Files _files;
    TextResources _texts;
    Pictures _pictures;
    Fonts _fonts;
    Audio _audio;
    InputController _input;
    TextInput _textInput;
    PointerInput _pointer;
    AnimationsManager _animations;
    Random _random;
    Container _services;
    std::unique_ptr<Stage> _stage;
    std::function<void()> _nextStage;
    // Building a stage takes a whole frame: what the last one has shown stays until the next.
    bool _keepsPicture = false;
    IPainter* _painter = nullptr;
    bool _isQuitRequested = false;
    // Of the last frame or pause, in local ticks.
    int64_t _date;
    // As the system says.
    bool _isPaused = false;
    bool _hasFocus = true;
    bool _isCovered = false;
    // As the game was told.
    bool _isGamePaused = false;
    bool _hasGameFocus = true;
};
