#pragma once

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/PlayedWorld.h"
#include "engine/journeys/GeneralWords.h"
#include "engine/journeys/JourneyPlayer.h"

#include <optional>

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

// Plays the real game from a first launch on, and prints what its screens cost.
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
