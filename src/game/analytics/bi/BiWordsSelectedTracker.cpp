#include "game/analytics/bi/BiWordsSelectedTracker.h"

#include "base/log/Dbg.h"
#include "bi/words/LevelTimeTracker.h"

BiWordsSelectedTracker::BiWordsSelectedTracker(
    const Bi::BiSettings& settings, Bi::LocalFileIo& io, Bi::LevelTimeTracker& levelTime)
    : _levelTime(levelTime)
{
    _levelTime.SetLogFunc([](const std::string& message) { Dbg::Log(message); });
    auto builder = Bi::WordSelectedTrackerBuilder::Create(settings, io);
    builder.SetExceptionFunc({this, &BiWordsSelectedTracker::OnException});
    builder.SetLogFunc([](Bi::LogTag tag, const std::string& message)
                       { Dbg::Log("[" + EnumName(tag) + "]", message); });
    builder.SetLevelTimeTracker(_levelTime);
    _guard([&] { _inner = builder.Build(); });
}

void BiWordsSelectedTracker::OnLevelStart(const std::string& levelId)
{
    if (levelId.empty())
        return;
    Forward([&](auto& inner) { inner.OnLevelStart(levelId); });
    Track(levelId);
}

void BiWordsSelectedTracker::OnLevelResume(const std::string& levelId)
{
    if (levelId.empty())
        return;
    Forward([&](auto& inner) { inner.OnLevelResume(levelId); });
    Track(levelId);
}

void BiWordsSelectedTracker::OnLevelPause()
{
    Forward([](auto& inner) { inner.OnLevelPause(); });
    if (IsLevelStarted() && !std::exchange(_isTimePaused, true))
        _guard([&] { _levelTime.OnLevelLeave(_levelId); });
}

void BiWordsSelectedTracker::OnLevelLeave()
{
    if (!IsLevelStarted())
        return;
    Track({});
    Forward([](auto& inner) { inner.OnLevelLeave(); });
}

void BiWordsSelectedTracker::ApplyCompleteEvent(Json& data)
{
    if (IsLevelStarted())
        Forward([&](auto& inner) { inner.ApplyCompleteEvent(data); });
}

void BiWordsSelectedTracker::WordWrong()
{
    if (IsLevelStarted())
        Forward([](auto& inner) { inner.WordWrong(); });
}

void BiWordsSelectedTracker::OnWordFound(const std::string& word)
{
    if (IsLevelStarted())
        Forward([&](auto& inner) { inner.OnWordFound(word); });
}

std::unique_ptr<Bi::IWordAddInfo> BiWordsSelectedTracker::OnWordFoundWithAddInfo(const std::string& word)
{
    std::unique_ptr<Bi::IWordAddInfo> info;
    Forward([&](auto& inner) { info = inner.OnWordFoundWithAddInfo(word); });
    return info;
}

void BiWordsSelectedTracker::DeleteSelectedLevelData()
{
    Forward([](auto& inner) { inner.DeleteSelectedLevelData(); });
    Track({});
}

void BiWordsSelectedTracker::DeleteLevelDataById(const std::string& levelId)
{
    if (levelId.empty())
        return;
    Forward([&](auto& inner) { inner.DeleteLevelDataById(levelId); });
    Track({});
}

void BiWordsSelectedTracker::Track(const std::string& levelId)
{
    _levelId = levelId;
    _isTimePaused = false;
}

void BiWordsSelectedTracker::Forward(const std::function<void(Bi::IWordSelectedTracker&)>& call)
{
    if (_inner)
        _guard([&] { call(*_inner); });
}

void BiWordsSelectedTracker::OnException(Bi::LogTag, const std::exception_ptr& error)
{
    _guard.Log(error);
}
