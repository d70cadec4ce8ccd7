#include "game/analytics/bi/BiWordInstantTracker.h"

#include "base/text/Letters.h"
#include "bi/words/LevelTimeTracker.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/levels/LevelInfo.h"

BiWordInstantTracker::BiWordInstantTracker(
    const Bi::BiSettings& settings, Bi::LocalFileIo& io, Bi::LevelTimeTracker& levelTime, Bi::IBiAnalytics& client,
    const BiAnalyticsHelper& helper)
    : _helper(helper)
{
    auto builder = Bi::WordInstantTrackerBuilder::Create(settings, io);
    builder.SetLevelTimeTracker(levelTime).SetBiAnalytics(client);
    _guard([&] { _inner = builder.Build(); });
}

Bi::WordSelectedLevelData BiWordInstantTracker::CollectLevelData(const LevelInfo& level) const
{
    const BiChain chain = _helper.ExtractChain(level);
    return {chain.Name, chain.LevelNumber, level.LevelId(), FromLetters(level.Characters), level.LevelId()};
}

void BiWordInstantTracker::OnLevelStart(const Bi::WordSelectedLevelData& levelData)
{
    if (!levelData.HasValidData())
        return;
    Forward([&](auto& inner) { inner.OnLevelStart(levelData); });
    _isLevelStarted = true;
}

void BiWordInstantTracker::OnLevelResume(const Bi::WordSelectedLevelData& levelData)
{
    if (!levelData.HasValidData())
        return;
    Forward([&](auto& inner) { inner.OnLevelResume(levelData); });
    _isLevelStarted = true;
}

void BiWordInstantTracker::OnLevelPause()
{
    Forward([](auto& inner) { inner.OnLevelPause(); });
}

void BiWordInstantTracker::OnLevelLeave()
{
    if (std::exchange(_isLevelStarted, false))
        Forward([](auto& inner) { inner.OnLevelLeave(); });
}

void BiWordInstantTracker::OnLevelComplete()
{
    Forward([](auto& inner) { inner.OnLevelComplete(); });
    _isLevelStarted = false;
}

void BiWordInstantTracker::TrackWordSelect(const std::string& word, Bi::WordSelectedMode mode)
{
    if (_isLevelStarted)
        Forward([&](auto& inner) { inner.TrackWordSelect(word, mode); });
}

std::unique_ptr<Bi::IWordAddInfo> BiWordInstantTracker::TrackWordSelectWithAddInfo(
    const std::string& word, Bi::WordSelectedMode mode)
{
    std::unique_ptr<Bi::IWordAddInfo> info;
    if (_isLevelStarted)
        Forward([&](auto& inner) { info = inner.TrackWordSelectWithAddInfo(word, mode); });
    return info;
}

void BiWordInstantTracker::DeleteSelectedLevelData()
{
    Forward([](auto& inner) { inner.DeleteSelectedLevelData(); });
    _isLevelStarted = false;
}

void BiWordInstantTracker::DeleteLevelDataById(const std::string& levelKey)
{
    if (!levelKey.empty())
        Forward([&](auto& inner) { inner.DeleteLevelDataById(levelKey); });
    _isLevelStarted = false;
}

void BiWordInstantTracker::Forward(const std::function<void(Bi::IWordInstantTracker&)>& call)
{
    if (_inner)
        _guard([&] { call(*_inner); });
}
