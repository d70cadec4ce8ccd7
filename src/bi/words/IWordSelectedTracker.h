#pragma once

#include "bi/IInternalLogger.h"
#include "bi/words/IWordAddInfo.h"

#include <memory>

namespace Bi
{
class BiSettings;
class ILevelTimeTracker;
class LocalFileIo;

// Collects the words that the player finds in a level, with the mistakes and the time between them, and adds them to
// the event of the completed level. It also starts and stops the level's clock.
class IWordSelectedTracker
{
public:
    virtual ~IWordSelectedTracker() = default;

    virtual void OnLevelStart(const std::string& levelId) = 0;
    virtual void OnLevelResume(const std::string& levelId) = 0;
    virtual void OnLevelPause() = 0;
    virtual void OnLevelLeave() = 0;
    // Adds "words_selected" to the parameters of the level's last event and forgets the level.
    virtual void ApplyCompleteEvent(Json& data) = 0;
    virtual void WordWrong() = 0;
    virtual void OnWordFound(const std::string& word) = 0;
    // Null while nothing is tracked.
    virtual std::unique_ptr<IWordAddInfo> OnWordFoundWithAddInfo(const std::string& word) = 0;
    virtual void DeleteSelectedLevelData() = 0;
    virtual void DeleteLevelDataById(const std::string& levelId) = 0;
};

class WordSelectedTrackerBuilder
{
public:
    static WordSelectedTrackerBuilder Create(const BiSettings& settings, LocalFileIo& io) { return {settings, io}; }

    WordSelectedTrackerBuilder& SetExceptionFunc(ExceptionFunc func);
    WordSelectedTrackerBuilder& SetLogFunc(LogFunc func);
    WordSelectedTrackerBuilder& SetLevelTimeTracker(ILevelTimeTracker& tracker);
    // Throws if the level-time tracker is missing.
    std::unique_ptr<IWordSelectedTracker> Build() const;

private:
    WordSelectedTrackerBuilder(const BiSettings& settings, LocalFileIo& io) : _settings(settings), _io(io) {}

    const BiSettings& _settings;
    LocalFileIo& _io;
    ILevelTimeTracker* _levelTimeTracker = nullptr;
    ExceptionFunc _exceptionFunc;
    LogFunc _logFunc;
};
}
