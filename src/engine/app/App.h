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

// What the game needs from outside. The program, the tests and the journeys each provide their own.
struct AppWorld
{
    std::unique_ptr<IMachineClock> Clock;
    // The player's data.
    std::filesystem::path DataFolder;
    // Pictures, texts, sounds and fonts.
    std::filesystem::path Resources;
    // In pixels.
    Vec2 WindowSize{1080, 1920};
    // With 0, all work runs on the main thread, so that every run is the same.
    int Threads = 0;
    // The seed for random numbers. A real game uses a different one at each start.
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

    // What the player sees and touches: the open foreign screen, otherwise the stage of the game.
    Stage* FrontStage() { return _foreignScreens.IsOpen() ? ForeignStage() : CurrentStage(); }
    // Null while none is open.
    Stage* ForeignStage() { return _foreignScreens.IsOpen() ? &_foreignScreens._openScreen->View : nullptr; }

    // Runs one frame of the game, or of the foreign screen that covers it. Does nothing while the game is paused.
    void Step(double seconds);

    // What the system reports is passed in here. Touches and typed letters go to the front stage.
    PointerInput& Pointer() { return _foreignScreens.IsOpen() ? _foreignScreens._openScreen->Pointer : _pointer; }
    TextInput& Keyboard() { return _foreignScreens.IsOpen() ? _foreignScreens._openScreen->Keyboard : _textInput; }
    Vec2 WindowSize() const { return _world.WindowSize; }
    void SetWindowSize(Vec2 pixels);
    void SetPaused(bool isPaused);
    void SetFocus(bool hasFocus);
    // Asks to end the game. Whoever runs its frames calls Quit after the current one.
    void RequestQuit() { _isQuitRequested = true; }
    bool IsQuitRequested() const { return _isQuitRequested; }
    // Notifies the game that it ends, then saves everything.
    void Quit();
    // Ends the stage and all services; the destructor does the same.
    void Close();

    // Draws all frames from now on. Without a painter the game runs unseen.
    void SetPainter(IPainter* painter) { _painter = painter; }

    // Canvas units: 1080 wide on phones, 1920 high on everything wider.
    static Vec2 CanvasSize(Vec2 window);

private:
    // Whether the system's time has jumped by more than a minute since the last frame.
    bool DetectDateJump();
    void StepGame(double seconds);
    void StepForeignScreen(double seconds);
    void OpenForeignScreen();
    void CloseForeignScreen();
    // Notify the game only once of a pause or a lost focus, even when both the system and a foreign screen cause it.
    void UpdateGamePause();
    void UpdateGameFocus();
    void ChangeStage();
    void UpdateStage(float seconds);
    // Saves the latest changes, because the system may end the process at any time after a pause or a lost focus.
    void SaveNow();

    AppWorld _world;
    // Declared before the game's own queues and tweens: those that are constructed last are the running ones.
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
    // Building a stage takes a whole frame. The picture of the old stage stays on the screen until the next one.
    bool _keepsPicture = false;
    IPainter* _painter = nullptr;
    bool _isQuitRequested = false;
    // The time of the last frame or pause, in local ticks.
    int64_t _date;
    // What the system reported last.
    bool _isPaused = false;
    bool _hasFocus = true;
    bool _isCovered = false;
    // What the game was told last.
    bool _isGamePaused = false;
    bool _hasGameFocus = true;
};
