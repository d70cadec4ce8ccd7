#include "app/developer/benchmark/RealScreens.h"

#include "app/developer/benchmark/MeasuredPlay.h"
#include "game/play/wheel/CombineCharacterController.h"

namespace
{
// Everything is unlocked by then.
constexpr int FirstMeasuredLevel = 60;
constexpr int LastLevel = 107;
}

void MeasuredPlay::RunUntilVisible(const std::string& name)
{
    for (int frames = 0; !IsVisible(name); ++frames)
    {
        if (frames == 20 * JourneyPlayer::FramesPerSecond)
            throw InvalidState(name + " does not appear");
        _player.RunFrame();
    }
}

void MeasuredPlay::MeasureIdle(const char* name)
{
    _player.Run(4);
    _screen->Take();
    constexpr int seconds = 4;
    _player.Run(seconds);
    const MeteredFrames frames = _screen->TakeAll();
    frames.Times.PrintSummary(name);
    Print("  frames that are drawn", double(frames.Changed) / seconds, "a second");
    Print("  frames that ask for memory", double(frames.Allocating) / seconds, "a second");
    Print(
        "  memory requests of a frame, mean", double(frames.Allocations) / (seconds * JourneyPlayer::FramesPerSecond),
        "");
}

void MeasuredPlay::MeasureStart()
{
    const double start = ProcessorSeconds();
    _player.Start({.Size = Vec2{1080, 1920} * (_isTrial ? 0.25f : 1.f)});
    _screen.emplace(_player.Game());
    RunUntilVisible("Wheel");
    Print("first launch until the first level, processor time", ProcessorSeconds() - start, "s");
    Print("  its longest frame", _screen->Take().Quantile(1), "ms");
}

// Draws the game from now on, and starts a new measurement.
void MeasuredPlay::StartDrawing()
{
    if (!_screen)
        _screen.emplace(_player.Game());
    _player.Game().SetPainter(&*_screen);
    _player.RunFrame();
    _screen->Take();
}

void MeasuredPlay::FinishLevel()
{
    const Json level = Call("level");
    Call("dismiss");
    Call("solve");
    for (int frames = 0; Call("level") == level; ++frames)
    {
        if (frames == 60 * JourneyPlayer::FramesPerSecond)
            throw InvalidState("level " + level.NumberText() + " does not end");
        // A chest or a dialog may lie over the button.
        if (IsVisible("ContinueButton"))
            Call("dismiss");
        if (IsVisible("ContinueButton") && !_player.Services().Get<InputController>().IsLocked())
            _player.Tap("ContinueButton");
        _player.RunFrame();
    }
}

void MeasuredPlay::PlayTo(int level)
{
    while (Call("level").AsInt() < level)
    {
        StopDrawing();
        FinishLevel();
        StartDrawing();
    }
    _player.Run(3);
}

void MeasuredPlay::MeasureLevel()
{
    PlayTo(FirstMeasuredLevel);
    MeasureIdle("level at rest");

    const std::string word = Call("words").At(0).AsText();
    std::vector<Vec2> path = _player.Services().Get<CombineCharacterController>().GetTutorialPath(word);
    // The finger returns to the first letter, so that its path is not a word.
    path.insert(path.end(), path.rbegin(), path.rend());
    _screen->Take();
    for (int i = 0; i < 4; ++i)
        _player.Drag(path);
    _screen->Take().PrintSummary("level while the finger draws");

    FrameTimes flights;
    const Json words = Call("words");
    for (const Json& next : words.Items())
    {
        Call("swipe", {next});
        _screen->Take();
        _player.Run(0.6);
        flights.Add(_screen->Take());
    }
    flights.PrintSummary("level while letters fly");
    _player.Run(6);
    _screen->Take().PrintSummary("final screen of a level");
}

void MeasuredPlay::MeasureMenu()
{
    _screen.reset();
    const double start = ProcessorSeconds();
    _player.Restart();
    StartDrawing();
    RunUntilVisible("PlayButton");
    Print("launch until the main menu, processor time", ProcessorSeconds() - start, "s");
    Print("  its longest frame", _screen->Take().Quantile(1), "ms");
    Call("dismiss");
    MeasureIdle("main menu at rest");
    for (const char* tab : {"Ruvuvovod", "Main"})
    {
        _player.Tap("NavBar/" + std::string(tab));
        _player.Run(0.5);
    }
    _screen->Take().PrintSummary("from tab to tab");
    Call("dismiss");
    FrameTimes openings;
    for (const char* button : {"QuestsButton", "RoadButton", "CalendarButton", "MainMenu/MoneyBox", "SettingsButton"})
    {
        _screen->Take();
        _player.Tap(button);
        _player.Run(0.6);
        openings.Add(_screen->Take());
        Call("dismiss");
    }
    openings.PrintSummary("a dialog opens");
    _screen->Take();
    _player.Tap("PlayButton");
    RunUntilVisible("Wheel");
    _player.Run(1);
    _screen->Take().PrintSummary("from the menu to the level");
}

void MeasuredPlay::MeasureManyLevels()
{
    PlayTo(_isTrial ? FirstMeasuredLevel + 2 : LastLevel);
    Print("resident memory after 100 levels", ResidentMegabytes(), "MB");
}

void MeasuredPlay::MeasureJourneys()
{
    StopDrawing();
    const Clocks& clocks = _player.Services().Get<Clocks>();
    const auto measure = [&](const char* name, const std::function<void()>& play)
    {
        const double start = ProcessorSeconds();
        const double played = clocks.RealTime();
        play();
        Print(name, (clocks.RealTime() - played) / (ProcessorSeconds() - start), "× real time");
    };
    measure("a journey without pictures, resting in a level", [&] { _player.Run(120); });
    measure(
        "  and solving one level after the other",
        [&]
        {
            for (int i = 0; i < 10; ++i)
                FinishLevel();
        });
    StartDrawing();
}

void MeasureRealScreens(bool isTrial)
{
    MeasuredPlay play(isTrial);
    play.MeasureStart();
    play.MeasureLevel();
    play.MeasureMenu();
    play.MeasureManyLevels();
    play.MeasureJourneys();
    play.MeasureHelmAndAquarium();
    play.MeasureDive();
    play.MeasureAllTabs();
    play.MeasureShop();
    play.MeasureAds();
    play.MeasureRegatta();
    Print("resident memory after all these screens", ResidentMegabytes(), "MB");
}
