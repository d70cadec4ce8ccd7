#pragma once

#include "base/objects/Object.h"
#include "bi/words/IWordSelectedTracker.h"
#include "game/analytics/ReportGuard.h"

namespace Bi
{
class LevelTimeTracker;
}

// Collects the words found in a level for the event at its end. Calls never throw, and are ignored outside a level.
class BiWordsSelectedTracker : public Object, public Bi::IWordSelectedTracker
{
public:
    BiWordsSelectedTracker(const Bi::BiSettings& settings, Bi::LocalFileIo& io, Bi::LevelTimeTracker& levelTime);

    void OnLevelStart(const std::string& levelId) override;
    void OnLevelResume(const std::string& levelId) override;
    // Also stops the level's clock.
    void OnLevelPause() override;
    void OnLevelLeave() override;
    void ApplyCompleteEvent(Json& data) override;
    void WordWrong() override;
    void OnWordFound(const std::string& word) override;
    std::unique_ptr<Bi::IWordAddInfo> OnWordFoundWithAddInfo(const std::string& word) override;
    void DeleteSelectedLevelData() override;
    void DeleteLevelDataById(const std::string& levelId) override;

private:
    bool IsLevelStarted() const { return !_levelId.empty(); }
    // An empty id ends the tracking.
    void Track(const std::string& levelId);
    void Forward(const std::function<void(Bi::IWordSelectedTracker&)>& call);
    void OnException(Bi::LogTag tag, const std::exception_ptr& error);

    Bi::LevelTimeTracker& _levelTime;
    ReportGuard _guard{"words of a level"};
    std::unique_ptr<Bi::IWordSelectedTracker> _inner;
    std::string _levelId;
    bool _isTimePaused = false;
};
