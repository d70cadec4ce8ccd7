#include "bi/words/WordSelectedTracker.h"

#include "base/math/Arithmetic.h"
#include "base/text/Format.h"
#include "bi/BiSettings.h"
#include "bi/words/ILevelTimeTracker.h"

namespace Bi
{
WordSelectedTracker::WordSelectedTracker(
    const BiSettings& settings, LocalFileIo& io, FuncInternalLogger logger, ILevelTimeTracker& levelTimeTracker)
    : _logger(std::move(logger)),
      _levelTime(levelTimeTracker),
      _storage(io, _logger, settings.FilePath.WordsSelectedStoragePath(), WordSelectedTrackerConstants::FileName)
{
    _levelTime.Initialize();
}

void WordSelectedTracker::OnLevelStart(const std::string& levelId)
{
    if (levelId.empty())
        return DisableForInvalidLevel("OnLevelStart");
    _levelTime.OnLevelStart(levelId);
    _currentLevelId = levelId;
    // If the level was started before, its earlier words are kept.
    _state = _storage.GetState(levelId, {});
    _storage.SetState(levelId, {});
    _isDisabled = false;
}

void WordSelectedTracker::OnLevelResume(const std::string& levelId)
{
    if (levelId.empty())
        return DisableForInvalidLevel("OnLevelResume");
    _levelTime.OnLevelResume(levelId);
    _currentLevelId = levelId;
    _state = _storage.GetState(levelId, {});
    _isDisabled = !_storage.Has(levelId);
}

void WordSelectedTracker::ResetCurrentLevel()
{
    _currentLevelId.clear();
    _state = {};
    _isDisabled = true;
}

void WordSelectedTracker::DisableForInvalidLevel(const std::string& method)
{
    ResetCurrentLevel();
    _logger.Log(
        LogTag::WordSelected, method + ": empty levelId, word_selected tracking is disabled until next valid level");
}

void WordSelectedTracker::OnLevelLeave()
{
    if (_currentLevelId.empty())
        return;
    _levelTime.OnLevelLeave(_currentLevelId);
    _isDisabled = true;
}

void WordSelectedTracker::ApplyCompleteEvent(Json& data)
{
    if (_currentLevelId.empty())
        return;
    _levelTime.OnLevelEnd(_currentLevelId);
    if (_isDisabled)
        return;
    data.Set(WordSelectedTrackerConstants::AnalyticsNodeName, GetCurrentStateAsJsonArray());
    DeleteSelectedLevelData();
}

Json WordSelectedTracker::GetCurrentStateAsJsonArray() const
{
    Json words = Json::Array();
    for (const WordSelectedState& word : _state.SelectedWords)
        words.Add(word.StateNode);
    return words;
}

void WordSelectedTracker::WordWrong()
{
    if (_isDisabled)
        return;
    ++_state.MistakesFromPrevious;
    _storage.SetState(_currentLevelId, _state);
}

void WordSelectedTracker::OnWordFound(const std::string& word)
{
    if (!_isDisabled)
        SaveFoundWord(CreateNewWordState(word));
}

std::unique_ptr<IWordAddInfo> WordSelectedTracker::OnWordFoundWithAddInfo(const std::string& word)
{
    if (_isDisabled)
        return nullptr;
    return std::make_unique<WordAddInfo>(
        CreateNewWordState(word), Callback<Json>(this, &WordSelectedTracker::SaveFoundWord));
}

Json WordSelectedTracker::CreateNewWordState(const std::string& word)
{
    namespace Keys = WordSelectedTrackerConstants;

    // Measured from the sum of the rounded times, so that their errors do not add up.
    double lastWordFoundTime = 0;
    for (const WordSelectedState& earlier : _state.SelectedWords)
        if (const Json* seconds = earlier.StateNode.Find(Keys::TimeFromPrevious); seconds && seconds->IsNumber())
            lastWordFoundTime += RoundToEven(seconds->AsDouble());
    // After a crash, the saved play time can be older than the last word, so the difference could be negative.
    const float playTime = _levelTime.GetLevelPlayTime(_currentLevelId);
    const int timeFromPrevious = RoundToInt(std::max(playTime - lastWordFoundTime, 0.0));
    const int number = int(_state.SelectedWords.size()) + 1;

    _logger.Log(
        LogTag::WordSelected,
        Format(
            "Select word: word={0}, number={1}, mistakes_from_previous={2}, levelPlayTime={3}, lastWordFoundTime={4}, "
            "timeFromPrevious={5}",
            word, number, _state.MistakesFromPrevious, playTime, lastWordFoundTime, timeFromPrevious));
    Json node = Json::Object();
    node.Set(Keys::WordName, word);
    node.Set(Keys::WordNumber, number);
    node.Set(Keys::MistakesFromPrevious, _state.MistakesFromPrevious);
    node.Set(Keys::TimeFromPrevious, timeFromPrevious);
    return node;
}

void WordSelectedTracker::SaveFoundWord(const Json& word)
{
    if (_isDisabled)
        return;
    _state.SelectedWords.push_back({word});
    _state.MistakesFromPrevious = 0;
    _storage.SetState(_currentLevelId, _state);
}

void WordSelectedTracker::DeleteSelectedLevelData()
{
    if (!_isDisabled)
        DeleteLevelDataById(_currentLevelId);
}

void WordSelectedTracker::DeleteLevelDataById(const std::string& levelId)
{
    _storage.DeleteState(levelId);
    if (levelId == _currentLevelId)
        _isDisabled = true;
}

WordSelectedTrackerBuilder& WordSelectedTrackerBuilder::SetExceptionFunc(ExceptionFunc func)
{
    _exceptionFunc = std::move(func);
    return *this;
}

WordSelectedTrackerBuilder& WordSelectedTrackerBuilder::SetLogFunc(LogFunc func)
{
    _logFunc = std::move(func);
    return *this;
}

WordSelectedTrackerBuilder& WordSelectedTrackerBuilder::SetLevelTimeTracker(ILevelTimeTracker& tracker)
{
    _levelTimeTracker = &tracker;
    return *this;
}

std::unique_ptr<IWordSelectedTracker> WordSelectedTrackerBuilder::Build() const
{
    if (!_levelTimeTracker)
        throw InvalidState("the word tracker needs a level-time tracker");
    FuncInternalLogger logger;
    logger.SetupException(_exceptionFunc).SetupLog(_logFunc);
    return std::make_unique<WordSelectedTracker>(_settings, _io, std::move(logger), *_levelTimeTracker);
}
}
