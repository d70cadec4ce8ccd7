#pragma once

#include "app/developer/benchmark/MeteredScreen.h"
#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"

#include <optional>

// Plays the real game from a first launch on, and prints what its screens cost.
class MeasuredPlay
{
public:
    explicit MeasuredPlay(bool isTrial) : _isTrial(isTrial)
    {
        AddGeneralJourneyFunctions(_functions, {});
        _world.AddJourneyFunctions(_functions);
    }

    void MeasureStart();
    void MeasureMenu();
    void MeasureLevel();
    void MeasureManyLevels();
    void MeasureJourneys();
    void MeasureHelmAndAquarium();
    void MeasureDive();
    void MeasureAllTabs();
    void MeasureShop();
    void MeasureAds();
    void MeasureRegatta();

private:
    Json Call(const std::string& function, std::vector<Json> arguments = {})
    {
        return _functions.All().at(function)(_player.Services(), arguments);
    }
    bool IsVisible(const std::string& name) { return !_player.FindAll(name).empty(); }
    void RunUntilVisible(const std::string& name);
    void MeasureIdle(const char* name);
    void StartDrawing();
    void StopDrawing() { _player.Game().SetPainter(nullptr); }
    // Plays the next crossword, from the map until the map is back. Nothing is drawn.
    void DiveOneLevel();
    // Finds all words of the running level and goes on to the next one.
    void FinishLevel();
    // Plays on until this level, and draws only the beginning of each one.
    void PlayTo(int level);

    const bool _isTrial;
    JourneyWorld _world;
    JourneyFunctions _functions;
    JourneyPlayer _player{_world};
    std::optional<MeteredScreen> _screen;
};
