#include "bi/words/WordSelectedInstantTracker.h"

#include "base/math/Arithmetic.h"
#include "bi/BiSettings.h"
#include "bi/IBiAnalytics.h"
#include "bi/words/ILevelTimeTracker.h"

namespace Bi
{
const char* WordInstantTrackerConstants::WordModeToDictionary(WordSelectedMode mode)
{
    switch (mode)
    {
    case WordSelectedMode::Main:
        return "main";
    case WordSelectedMode::Wrong:
        return "wrong";
    case WordSelectedMode::AlreadyFound:
        return "already_found";
    default:
        throw RangeError("mode");
    }
}

void WordSelectedLevelData::AddLevelParameter(const std::string& name, Json value)
{
    if (!LevelParameters.Find(name))
        LevelParameters.Set(name, std::move(value));
}

void WordSelectedLevelData::FillEventData(Json& data) const
{
    data.Set(WordInstantTrackerConstants::ChainParameterName, Chain);
    data.Set(WordInstantTrackerConstants::ChainLevelNumberParameterName, ChainLevelNumber);
    data.Set(WordInstantTrackerConstants::LevelIdParameterName, LevelId);
    data.Set(WordInstantTrackerConstants::PatternParameterName, Pattern);
    for (const JsonMember& parameter : LevelParameters.Members())
        data.Set(parameter.Name, parameter.Value);
}

WordSelectedInstantTracker::WordSelectedInstantTracker(
    const BiSettings& settings, LocalFileIo& io, ILevelTimeTracker& levelTimeTracker, IBiAnalytics& biAnalytics,
    WordInstantTrackerBuilder::EventSentCallback eventSentCallback)
    : _levelTime(levelTimeTracker),
      _analytics(biAnalytics),
      _eventSentCallback(std::move(eventSentCallback)),
      _storage(
          io, _silentLogger, settings.FilePath.WordsSelectedInstantStoragePath(), WordInstantTrackerConstants::FileName)
{
}

void WordSelectedInstantTracker::OnLevelStart(const WordSelectedLevelData& levelData)
{
    _levelData = levelData;
    _isDisabled = !levelData.HasValidData();
    if (_isDisabled)
        return;
    // If the level was started before, its counts continue.
    _state = _storage.GetState(levelData.LevelId, {});
    _storage.SetState(levelData.LevelId, {});
}

void WordSelectedInstantTracker::OnLevelResume(const WordSelectedLevelData& levelData)
{
    _levelData = levelData;
    _isDisabled = !levelData.HasValidData() || !_storage.Has(levelData.LevelId);
    _state = _storage.GetState(levelData.LevelId, {});
}

void WordSelectedInstantTracker::TrackWordSelect(const std::string& word, WordSelectedMode mode)
{
    if (!_isDisabled)
        Send(OnWordSelected(word, mode));
}

std::unique_ptr<IWordAddInfo> WordSelectedInstantTracker::TrackWordSelectWithAddInfo(
    const std::string& word, WordSelectedMode mode)
{
    if (_isDisabled)
        return nullptr;
    return std::make_unique<WordAddInfo>(
        OnWordSelected(word, mode), Callback<Json>(this, &WordSelectedInstantTracker::Send));
}

Json WordSelectedInstantTracker::OnWordSelected(const std::string& word, WordSelectedMode mode)
{
    namespace Keys = WordInstantTrackerConstants;

    const float playTime = _levelTime.GetLevelPlayTime(_levelData.LevelKey);
    const float previous = std::exchange(_state.LastWordActivityTime, playTime);
    ++_state.LastWordNumber;
    _storage.SetState(_levelData.LevelId, _state);

    Json parameters = Json::Object();
    _levelData.FillEventData(parameters);
    // After a crash, the saved play time can be older than the last word, so the difference could be negative.
    parameters.Set(Keys::TimeFromPrevious, RoundToInt(std::max(playTime - previous, 0.0f)));
    parameters.Set(Keys::WordName, word);
    parameters.Set(Keys::WordNumber, _state.LastWordNumber);
    parameters.Set(Keys::WordDictionary, Keys::WordModeToDictionary(mode));
    return parameters;
}

void WordSelectedInstantTracker::Send(const Json& parameters)
{
    _analytics.SendEvent(WordInstantTrackerConstants::EventName, parameters);
    _eventSentCallback(WordInstantTrackerConstants::EventName, parameters);
}

void WordSelectedInstantTracker::DeleteSelectedLevelData()
{
    if (!_isDisabled)
        DeleteLevelDataById(_levelData.LevelId);
}

void WordSelectedInstantTracker::DeleteLevelDataById(const std::string& levelKey)
{
    _storage.DeleteState(levelKey);
    if (levelKey == _levelData.LevelId)
        _isDisabled = true;
}

WordInstantTrackerBuilder& WordInstantTrackerBuilder::SetLevelTimeTracker(ILevelTimeTracker& tracker)
{
    _levelTimeTracker = &tracker;
    return *this;
}

WordInstantTrackerBuilder& WordInstantTrackerBuilder::SetBiAnalytics(IBiAnalytics& biAnalytics)
{
    _biAnalytics = &biAnalytics;
    return *this;
}

WordInstantTrackerBuilder& WordInstantTrackerBuilder::SetEventSentCallback(EventSentCallback callback)
{
    _eventSentCallback = std::move(callback);
    return *this;
}

std::unique_ptr<IWordInstantTracker> WordInstantTrackerBuilder::Build() const
{
    if (!_levelTimeTracker || !_biAnalytics)
        throw InvalidState("the word tracker needs a level-time tracker and a client");
    return std::make_unique<WordSelectedInstantTracker>(
        _settings, _io, *_levelTimeTracker, *_biAnalytics, _eventSentCallback);
}
}
