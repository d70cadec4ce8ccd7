#pragma once

#include "base/objects/Object.h"
#include "bi/words/IWordInstantTracker.h"
#include "game/analytics/ReportGuard.h"

class BiAnalyticsHelper;
class LevelInfo;

namespace Bi
{
class LevelTimeTracker;
}

// Reports every word at once. Words outside a level are ignored, and no call throws.
class BiWordInstantTracker : public Object, public Bi::IWordInstantTracker
{
public:
    BiWordInstantTracker(
        const Bi::BiSettings& settings, Bi::LocalFileIo& io, Bi::LevelTimeTracker& levelTime, Bi::IBiAnalytics& client,
        const BiAnalyticsHelper& helper);

    Bi::WordSelectedLevelData CollectLevelData(const LevelInfo& level) const;

    void OnLevelStart(const Bi::WordSelectedLevelData& levelData) override;
    void OnLevelResume(const Bi::WordSelectedLevelData& levelData) override;
    void OnLevelPause() override;
    void OnLevelLeave() override;
    void OnLevelComplete() override;
    void TrackWordSelect(const std::string& word, Bi::WordSelectedMode mode) override;
    std::unique_ptr<Bi::IWordAddInfo> TrackWordSelectWithAddInfo(
        const std::string& word, Bi::WordSelectedMode mode) override;
    void DeleteSelectedLevelData() override;
    void DeleteLevelDataById(const std::string& levelKey) override;

private:
    void Forward(const std::function<void(Bi::IWordInstantTracker&)>& call);

    const BiAnalyticsHelper& _helper;
    ReportGuard _guard{"report of a word"};
    std::unique_ptr<Bi::IWordInstantTracker> _inner;
    bool _isLevelStarted = false;
};
