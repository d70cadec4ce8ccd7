#include "app/developer/benchmark/RealScreens.h"

#include "app/developer/benchmark/Allocations.h"
#include "app/developer/benchmark/Measures.h"
#include "app/journeys/PlayedWorld.h"
#include "engine/journeys/GeneralWords.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/AquariumsMetaInfo.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "kit/time/MyDtTime.h"

#include <optional>

namespace
{
// Everything is unlocked by then.
constexpr int FirstMeasuredLevel = 60;
constexpr int LastLevel = 107;

// Notes how long each frame keeps the processor busy, from one picture to the next.
class MeteredScreen : public IPainter
{
public:
    explicit MeteredScreen(App& app) : _window(app) { app.SetPainter(this); }

    void Draw(Scene& scene, Scene* cover) override { _window.GetScreen().Draw(scene, cover); }
    void Present() override
    {
        _window.GetScreen().Present();
        const double now = ProcessorSeconds();
        _times.Add((now - _last) * 1000);
        _last = now;
    }

    // Those since the last call.
    FrameTimes Take()
    {
        _last = ProcessorSeconds();
        return std::exchange(_times, {});
    }

private:
    GameWindow _window;
    double _last = ProcessorSeconds();
    FrameTimes _times;
};

class MeasuredPlay
{
public:
    MeasuredPlay()
    {
        AddGeneralWords(_words, {});
        _world.AddWords(_words);
    }

    void MeasureStart();
    void MeasureMenu();
    void MeasureLevel();
    void MeasureManyLevels();
    void MeasureHelmAndAquarium();
    void MeasureDive();
    void MeasureShop();
    void MeasureAds();
    void MeasureRegatta();

private:
    Json Say(const std::string& word, std::vector<Json> arguments = {})
    {
        return _words.All().at(word)(_player.Services(), arguments);
    }
    bool IsSeen(const std::string& name) { return !_player.FindAll(name).empty(); }
    void RunUntilSeen(const std::string& name);
    void MeasureRest(const char* name);
    void Watch();
    // From the map through the next crossword, until the map is there again.
    void DiveOneLevel();
    // Finds all words of the running level and goes on to the next one.
    void FinishLevel();
    // Only the beginning of each level is drawn.
    void PlayTo(int level);

    PlayedWorld _world;
    JourneyWords _words;
    JourneyPlayer _player{_world};
    std::optional<MeteredScreen> _screen;
};

void MeasuredPlay::RunUntilSeen(const std::string& name)
{
    for (int frames = 0; !IsSeen(name); ++frames)
    {
        if (frames == 20 * JourneyPlayer::FramesPerSecond)
            throw InvalidState(name + " does not appear");
        _player.RunFrame();
    }
}

void MeasuredPlay::MeasureRest(const char* name)
{
    _player.Run(4);
    _screen->Take();
    const uint64_t allocations = CountAllocations();
    constexpr int seconds = 4;
    _player.Run(seconds);
    const uint64_t asked = CountAllocations() - allocations;
    _screen->Take().PrintAll(name);
    Print("  memory requests in such a frame", double(asked) / (seconds * JourneyPlayer::FramesPerSecond), "");
}

void MeasuredPlay::MeasureStart()
{
    const double start = ProcessorSeconds();
    _player.Start({.Size = {1080, 1920}});
    _screen.emplace(_player.Game());
    RunUntilSeen("Wheel");
    Print("first launch until the first level, processor time", ProcessorSeconds() - start, "s");
    Print("  its longest frame", _screen->Take().At(1), "ms");
}

// Shows the game as it is now, and what each of its frames costs.
void MeasuredPlay::Watch()
{
    if (!_screen)
        _screen.emplace(_player.Game());
    _player.Game().SetPainter(&*_screen);
    _player.RunFrame();
    _screen->Take();
}

void MeasuredPlay::FinishLevel()
{
    const Json level = Say("level");
    Say("dismiss");
    Say("solve");
    for (int frames = 0; Say("level") == level; ++frames)
    {
        if (frames == 60 * JourneyPlayer::FramesPerSecond)
            throw InvalidState("level " + level.NumberText() + " does not end");
        // A chest or a dialog may lie over the button.
        if (IsSeen("ContinueButton"))
            Say("dismiss");
        if (IsSeen("ContinueButton") && !_player.Services().Get<InputController>().IsLocked())
            _player.Tap("ContinueButton");
        _player.RunFrame();
    }
}

void MeasuredPlay::PlayTo(int level)
{
    while (Say("level").AsInt() < level)
    {
        _player.Game().SetPainter(nullptr);
        FinishLevel();
        Watch();
    }
    _player.Run(3);
}

void MeasuredPlay::MeasureLevel()
{
    PlayTo(FirstMeasuredLevel);
    MeasureRest("level at rest");

    const std::string word = Say("words").At(0).AsText();
    std::vector<Vec2> way = _player.Services().Get<CombineCharacterController>().GetTutorialPath(word);
    // Back to the first letter, which is no word.
    way.insert(way.end(), way.rbegin(), way.rend());
    _screen->Take();
    for (int i = 0; i < 4; ++i)
        _player.Drag(way);
    _screen->Take().PrintAll("level while the finger draws");

    FrameTimes flights;
    const Json words = Say("words");
    for (const Json& next : words.Items())
    {
        Say("swipe", {next});
        _screen->Take();
        _player.Run(0.6);
        flights.Add(_screen->Take());
    }
    flights.PrintAll("level while letters fly");
    _player.Run(6);
    _screen->Take().PrintAll("final screen of a level");
}

void MeasuredPlay::MeasureMenu()
{
    _screen.reset();
    const double start = ProcessorSeconds();
    _player.Restart();
    Watch();
    RunUntilSeen("PlayButton");
    Print("launch until the main menu, processor time", ProcessorSeconds() - start, "s");
    Print("  its longest frame", _screen->Take().At(1), "ms");
    Say("dismiss");
    MeasureRest("main menu at rest");
    for (const char* tab : {"Ruvuvovod", "Main"})
    {
        _player.Tap("NavBar/" + std::string(tab));
        _player.Run(0.5);
    }
    _screen->Take().PrintAll("from tab to tab");
    Say("dismiss");
    FrameTimes openings;
    for (const char* button : {"QuestsButton", "RoadButton", "CalendarButton", "MainMenu/MoneyBox", "SettingsButton"})
    {
        _screen->Take();
        _player.Tap(button);
        _player.Run(0.6);
        openings.Add(_screen->Take());
        Say("dismiss");
    }
    openings.PrintAll("a dialog opens");
    _screen->Take();
    _player.Tap("PlayButton");
    RunUntilSeen("Wheel");
    _player.Run(1);
    _screen->Take().PrintAll("from the menu to the level");
}

void MeasuredPlay::MeasureManyLevels()
{
    PlayTo(LastLevel);
    Print("resident memory after 100 levels", ResidentMegabytes(), "MB");
}

void MeasuredPlay::DiveOneLevel()
{
    const auto tapSoon = [this](const std::string& name)
    {
        for (int tries = 0; !_player.TryTap(name); ++tries)
        {
            if (tries == 60)
                throw InvalidState(name + " cannot be tapped");
            _player.Run(0.5);
            Say("dismiss");
        }
    };
    _player.Game().SetPainter(nullptr);
    _player.Services().Get<DepthSecretsEnergyRepository>().Restore();
    const int level = Say("diveLevel").AsInt();
    tapSoon("DiveLevel" + std::to_string(level));
    RunUntilSeen("Wheel");
    Say("dismiss");
    Say("solve");
    tapSoon(level % 6 == 0 ? "DiveFinalScreen/ContinueButton" : "DiveFinalScreen/MapButton");
    RunUntilSeen("DiveMap");
    Watch();
}

void MeasuredPlay::MeasureDive()
{
    Say("dismiss");
    _player.Tap("BackButton");
    Say("dismiss");
    // In the first pack no button leads to the map.
    Say("diveTo", {7});
    Say("tab", {"Dive"});
    MeasureRest("map of the dive at rest");
    for (const float way : {-600.f, 600.f})
    {
        const Vec2 middle = _player.Find("DiveMap").WorldCenter();
        _player.Drag({middle, middle + Vec2{0, way}});
        _player.Run(0.5);
    }
    _screen->Take().PrintAll("map while it is scrolled");

    DiveOneLevel();
    _player.Run(2);
    _screen->Take().PrintAll("map during a trip of the submarine");
    Print("resident memory after the first dive", ResidentMegabytes(), "MB");
    while (Say("depth").AsInt() < DepthSecretsLevelsScreenConfig::LevelsCount)
        DiveOneLevel();
    _player.Run(6);
    Print("resident memory after the whole dive", ResidentMegabytes(), "MB");
    Say("dismiss");
    Say("tab", {"Main"});
    Say("dismiss");
    Say("play");
}

void MeasuredPlay::MeasureShop()
{
    Say("dismiss");
    _screen->Take();
    _player.Tap("ShopButton");
    _player.Run(1.5);
    _screen->Take().PrintAll("the shop opens");
    MeasureRest("shop at rest");
    _player.Tap("AllOffersButton");
    _player.Run(2);
    _screen->Take().PrintAll("all offers appear");
    Say("dismiss");
}

void MeasuredPlay::MeasureAds()
{
    Say("dismiss");
    MeasureRest("a later level at rest");
    Say("banner", {true});
    // The banner is asked for again after a minute at most.
    _player.PassTime(60);
    RunUntilSeen("HouseBanner");
    MeasureRest("the same with a banner");

    Say("videos", {"watched"});
    Say("ads", {Json::Parse(R"({"viewer":"hand"})")});
    const double start = ProcessorSeconds();
    Say("video", {"Store"});
    // The frame that saves the game, and the first one of the advertisement.
    _player.RunFrame();
    _player.RunFrame();
    Print("click to the first picture of a video, processor time", (ProcessorSeconds() - start) * 1000, "ms");
    MeasureRest("a running video");
    _player.Tap("AdCloseButton");
    _player.Run(3);

    for (int count = 1; count <= 200; ++count)
    {
        Say("videos", {"watched"});
        Say("ads", {Json::Parse(R"({"viewer":"hand"})")});
        Say("video", {"Store"});
        _player.Run(0.05);
        _player.PassTime(20);
        _player.Tap("AdCloseButton");
        _player.Run(2.2);
        if (count == 20 || count == 200)
            Print(("resident memory after " + std::to_string(count) + " videos").c_str(), ResidentMegabytes(), "MB");
    }
}

void MeasuredPlay::MeasureHelmAndAquarium()
{
    Say("dismiss");
    _player.Tap("RouletteButton");
    _player.Run(1);
    _screen->Take();
    _player.Tap("SpinButton");
    _player.Run(6);
    _screen->Take().PrintAll("a spin of the lucky helm");
    Say("dismiss");

    auto& aquarium = _player.Services().Get<AquariumPlayerSettings>();
    for (const AquariumItemInfo& item : aquarium.CurrentAquarium().Items)
        aquarium.UnlockItem(AquariumId::Italy, item.ItemId);
    aquarium.CurrentAquariumIndex = 1;
    _player.Tap("BackButton");
    Say("dismiss");
    Say("tab", {"Aquariums"});
    MeasureRest("a full aquarium");
    Say("tab", {"Ruvuvovod"});
    MeasureRest("calendar at rest");
    Say("tab", {"Main"});
    Say("dismiss");
    Say("play");
}

void MeasuredPlay::MeasureRegatta()
{
    // The next Friday on which no other event is left.
    DateTime day = _player.Services().Get<MyDtTime>().UtcNow().Date().AddDays(7);
    while (day.DayOfWeek() != DayOfWeek::Friday)
        day = day.AddDays(1);
    _player.SetDate(day.AddHours(12).Ticks());
    PlayTo(Say("level").AsInt() + 1);
    Say("dismiss");
    MeasureRest("a level with buoys at rest");

    FrameTimes flights;
    for (int buoy = 0; buoy < 2; ++buoy)
    {
        Say("swipe", {Say("markPlaces").At(0).At("word")});
        _screen->Take();
        _player.Run(2.4);
        flights.Add(_screen->Take());
    }
    flights.PrintAll("level while buoys fly");
    Say("dismiss");
    _player.Tap("ContestButton");
    MeasureRest("the open regatta");
    Say("dismiss");
}
}

void MeasureRealScreens()
{
    MeasuredPlay play;
    play.MeasureStart();
    play.MeasureLevel();
    play.MeasureMenu();
    play.MeasureManyLevels();
    play.MeasureHelmAndAquarium();
    play.MeasureDive();
    play.MeasureShop();
    play.MeasureAds();
    play.MeasureRegatta();
}
