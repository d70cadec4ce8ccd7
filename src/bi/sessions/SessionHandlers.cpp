#include "bi/sessions/SessionHandlers.h"

#include "bi/BiEvents.h"
#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"
#include "bi/frame/ITimeProvider.h"
#include "bi/sessions/BiInternalEvents.h"
#include "bi/sessions/ICrashInfoSource.h"

namespace Bi
{
bool FirstLaunchHandler::Can() const
{
    return _data.GetBool(BiSavedKeys::NeedTrackFirstLaunch, true);
}

void FirstLaunchHandler::Fire()
{
    if (!Can())
        return;
    _data.SetBool(BiSavedKeys::NeedTrackFirstLaunch, false);
    _events.SendFirstLaunch();
}

EndSessionHandler::EndSessionHandler(
    const BiSettings& settings, IDataContainer& dataContainer, BiInternalEvents& internalEvents,
    const ITimeProvider& time)
    : _settings(settings),
      _data(dataContainer),
      _events(internalEvents),
      _time(time),
      _sessionMark(time.WholeSecondsSinceStartup())
{
    // A start ends the session of the last run.
    if (_data.Has(BiSavedKeys::NeedTrackLastSession))
        _data.SetBool(BiSavedKeys::NeedTrackLastSession, true);
}

bool EndSessionHandler::Can() const
{
    return _data.GetBool(BiSavedKeys::NeedTrackLastSession, false);
}

void EndSessionHandler::Fire()
{
    if (!Can())
        return;
    _events.SendEndSession(_data.GetString(BiSavedKeys::EndSessionEventData, ""));
    // Without this, a run that is killed before its first pause would make the next one end the same session again.
    _data.SetString(BiSavedKeys::EndSessionEventData, "");
    _data.SetLong(BiSavedKeys::LastSessionTrackedTime, 0);
    ResetMarks();
}

void EndSessionHandler::OnPause()
{
    _data.SetBool(BiSavedKeys::NeedTrackLastSession, false);
    const int64_t duration =
        _data.GetLong(BiSavedKeys::LastSessionTrackedTime, 0) + _time.WholeSecondsSinceStartup() - _sessionMark;
    _data.SetString(BiSavedKeys::EndSessionEventData, _events.GetEndSessionEvent(duration).Write());
    _data.SetLong(BiSavedKeys::LastSessionTrackedTime, duration);
    ResetMarks();
}

void EndSessionHandler::OnResume()
{
    _data.SetBool(BiSavedKeys::NeedTrackLastSession, _settings.IsSessionEnd(_lastFocusTime, _time));
    ResetMarks();
}

void EndSessionHandler::ResetMarks()
{
    _lastFocusTime = _time.UtcNow();
    _sessionMark = _time.WholeSecondsSinceStartup();
}

NewSessionHandler::NewSessionHandler(
    const BiSettings& settings, IDataContainer& dataContainer, BiInternalEvents& internalEvents,
    const ITimeProvider& time)
    : _settings(settings),
      _data(dataContainer),
      _events(internalEvents),
      _time(time)
{
    _data.SetBool(BiSavedKeys::NeedTrackNewSession, true);
}

bool NewSessionHandler::Can() const
{
    return _data.GetBool(BiSavedKeys::NeedTrackNewSession, true);
}

void NewSessionHandler::Fire()
{
    if (!Can())
        return;
    _data.SetBool(BiSavedKeys::NeedTrackNewSession, false);
    _events.SendNewSession(_isFromBackground);
}

void NewSessionHandler::OnPause()
{
    _lastFocusTime = _time.UtcNow();
}

void NewSessionHandler::OnResume()
{
    _isFromBackground = _settings.IsSessionEnd(_lastFocusTime, _time);
    if (_isFromBackground)
        _data.SetBool(BiSavedKeys::NeedTrackNewSession, true);
}

bool CrashInfoHandler::Can() const
{
    return _source && _source->GetLastCrashes().HasCrashes();
}

void CrashInfoHandler::Fire()
{
    const LastCrashesInfo info = _source ? _source->GetLastCrashes() : LastCrashesInfo();
    if (!info.HasCrashes())
        return;
    std::vector<Json> entries;
    for (const CrashRecord& crash : info.LastCrashes)
        entries.push_back(BiEvents::CreateCrashEntry(crash));
    _events.SendCrashInfo(info.CrashesId, entries);
    _source->MarkCrashesReported();
}
}
