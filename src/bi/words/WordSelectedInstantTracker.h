#pragma once

#include "bi/FuncInternalLogger.h"
#include "bi/words/IWordInstantTracker.h"
#include "bi/words/LevelStatesFile.h"

namespace Bi
{
namespace WordInstantTrackerConstants
{
constexpr const char* EventName = "word_selected";
constexpr const char* FileName = "WordInstantStates";
constexpr const char* ChainParameterName = "chain";
constexpr const char* ChainLevelNumberParameterName = "chain_level_number";
constexpr const char* LevelIdParameterName = "level_id";
constexpr const char* PatternParameterName = "pattern";
constexpr const char* WordNumber = "word_number";
constexpr const char* WordName = "word_name";
constexpr const char* TimeFromPrevious = "time_from_previous";
constexpr const char* WordDictionary = "word_dictionary";

const char* WordModeToDictionary(WordSelectedMode mode);
}

// The state of one level: its play time at the last submitted word, and the number of words so far.
struct WordInstantSelectState
{
    float LastWordActivityTime = 0;
    int LastWordNumber = 0;

    void Fields(Archive& a)
    {
        a("last_word_activity_time", LastWordActivityTime);
        a("last_word_number", LastWordNumber);
    }
};

using WordInstantSelectStorage = LevelStatesFile<WordInstantSelectState>;

// Tracks a level from its start, or from the return to a level that it knows. It only reads the level's clock, and does
// not log problems with its file.
class WordSelectedInstantTracker : public Object, public IWordInstantTracker
{
public:
    WordSelectedInstantTracker(
        const BiSettings& settings, LocalFileIo& io, ILevelTimeTracker& levelTimeTracker, IBiAnalytics& biAnalytics,
        WordInstantTrackerBuilder::EventSentCallback eventSentCallback);

    void OnLevelStart(const WordSelectedLevelData& levelData) override;
    void OnLevelResume(const WordSelectedLevelData& levelData) override;
    void OnLevelPause() override { _isDisabled = true; }
    void OnLevelLeave() override { _isDisabled = true; }
    void OnLevelComplete() override { DeleteSelectedLevelData(); }
    void TrackWordSelect(const std::string& word, WordSelectedMode mode) override;
    std::unique_ptr<IWordAddInfo> TrackWordSelectWithAddInfo(const std::string& word, WordSelectedMode mode) override;
    void DeleteSelectedLevelData() override;
    void DeleteLevelDataById(const std::string& levelKey) override;

    // Sets the level without loading its counters.
    void SetCurrentLevelDataRaw(const WordSelectedLevelData& levelData) { _levelData = levelData; }
    void ResetCurrentLevel() { OnLevelStart({}); }

private:
    // Counts the word and returns the parameters of its event.
    Json OnWordSelected(const std::string& word, WordSelectedMode mode);
    void Send(const Json& parameters);

    ILevelTimeTracker& _levelTime;
    IBiAnalytics& _analytics;
    WordInstantTrackerBuilder::EventSentCallback _eventSentCallback;
    FuncInternalLogger _silentLogger;
    WordInstantSelectStorage _storage;
    WordSelectedLevelData _levelData;
    WordInstantSelectState _state;
    bool _isDisabled = true;
};
}
