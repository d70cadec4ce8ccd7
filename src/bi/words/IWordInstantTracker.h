#pragma once

#include "base/events/Callback.h"
#include "bi/words/IWordAddInfo.h"

#include <memory>

namespace Bi
{
class BiSettings;
class IBiAnalytics;
class ILevelTimeTracker;
class LocalFileIo;

enum class WordSelectedMode : int
{
    None = 0,
    Main = 1,
    Wrong = 2,
    AlreadyFound = 3
};

// What the event of every word says about its level. If LevelId or LevelKey is empty, there is no level.
struct WordSelectedLevelData
{
    std::string Chain;
    int ChainLevelNumber = 0;
    std::string LevelId;
    std::string Pattern;
    // The key of the level in ILevelTimeTracker.
    std::string LevelKey;
    Json LevelParameters = Json::Object();

    // If the parameter already has a value, it is kept.
    void AddLevelParameter(const std::string& name, Json value);
    bool HasValidData() const { return !LevelKey.empty() && !LevelId.empty(); }
    void FillEventData(Json& data) const;
};

// Immediately sends "word_selected" for every word that the player submits.
class IWordInstantTracker
{
public:
    virtual ~IWordInstantTracker() = default;

    virtual void OnLevelStart(const WordSelectedLevelData& levelData) = 0;
    virtual void OnLevelResume(const WordSelectedLevelData& levelData) = 0;
    virtual void OnLevelPause() = 0;
    virtual void OnLevelLeave() = 0;
    virtual void OnLevelComplete() = 0;
    // Throws for the mode None.
    virtual void TrackWordSelect(const std::string& word, WordSelectedMode mode) = 0;
    // Null while nothing is tracked.
    virtual std::unique_ptr<IWordAddInfo> TrackWordSelectWithAddInfo(
        const std::string& word, WordSelectedMode mode) = 0;
    virtual void DeleteSelectedLevelData() = 0;
    virtual void DeleteLevelDataById(const std::string& levelKey) = 0;
};

class WordInstantTrackerBuilder
{
public:
    // Receives the name and the parameters of each event that was sent.
    using EventSentCallback = Callback<std::string, Json>;

    static WordInstantTrackerBuilder Create(const BiSettings& settings, LocalFileIo& io) { return {settings, io}; }

    WordInstantTrackerBuilder& SetLevelTimeTracker(ILevelTimeTracker& tracker);
    WordInstantTrackerBuilder& SetBiAnalytics(IBiAnalytics& biAnalytics);
    WordInstantTrackerBuilder& SetEventSentCallback(EventSentCallback callback);
    // Throws if the level-time tracker or the client is missing.
    std::unique_ptr<IWordInstantTracker> Build() const;

private:
    WordInstantTrackerBuilder(const BiSettings& settings, LocalFileIo& io) : _settings(settings), _io(io) {}

    const BiSettings& _settings;
    LocalFileIo& _io;
    ILevelTimeTracker* _levelTimeTracker = nullptr;
    IBiAnalytics* _biAnalytics = nullptr;
    EventSentCallback _eventSentCallback;
};
}
