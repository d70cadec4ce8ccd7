#pragma once

#include "bi/FuncInternalLogger.h"
#include "bi/words/IWordSelectedTracker.h"
#include "bi/words/LevelStatesFile.h"

namespace Bi
{
namespace WordSelectedTrackerConstants
{
constexpr const char* FileName = "WordSelectedState";
constexpr const char* WordNumber = "word_number";
constexpr const char* WordName = "word_name";
constexpr const char* TimeFromPrevious = "time_from_previous";
constexpr const char* MistakesFromPrevious = "mistakes_from_previous";
constexpr const char* AnalyticsNodeName = "words_selected";
}

// One found word, as the server gets it.
struct WordSelectedState
{
    Json StateNode = Json::Object();

    void Fields(Archive& a) { a("word_node", StateNode); }
};

// The state of one level.
struct WordsSelectedState
{
    // Wrong words since the last found one.
    int MistakesFromPrevious = 0;
    std::vector<WordSelectedState> SelectedWords;

    void Fields(Archive& a)
    {
        a("mistakes_from_prev", MistakesFromPrevious);
        a("selected_words", SelectedWords);
    }
};

using WordSelectedStorage = LevelStatesFile<WordsSelectedState>;

// Tracks a level from its start, or from the return to a level that it knows. Saves after every word and mistake.
class WordSelectedTracker : public Object, public IWordSelectedTracker
{
public:
    WordSelectedTracker(
        const BiSettings& settings, LocalFileIo& io, FuncInternalLogger logger, ILevelTimeTracker& levelTimeTracker);

    void OnLevelStart(const std::string& levelId) override;
    void OnLevelResume(const std::string& levelId) override;
    void OnLevelPause() override { _isDisabled = true; }
    void OnLevelLeave() override;
    void ApplyCompleteEvent(Json& data) override;
    void WordWrong() override;
    void OnWordFound(const std::string& word) override;
    std::unique_ptr<IWordAddInfo> OnWordFoundWithAddInfo(const std::string& word) override;
    void DeleteSelectedLevelData() override;
    void DeleteLevelDataById(const std::string& levelId) override;

    // Sets the level without loading its words or touching its clock.
    void SetCurrentLevelIdRaw(const std::string& levelId) { _currentLevelId = levelId; }
    void ResetCurrentLevel();
    // The words of the current level in the order in which they were found.
    Json GetCurrentStateAsJsonArray() const;

private:
    void DisableForInvalidLevel(const std::string& method);
    Json CreateNewWordState(const std::string& word);
    void SaveFoundWord(const Json& word);

    FuncInternalLogger _logger;
    ILevelTimeTracker& _levelTime;
    WordSelectedStorage _storage;
    std::string _currentLevelId;
    WordsSelectedState _state;
    bool _isDisabled = true;
};
}
