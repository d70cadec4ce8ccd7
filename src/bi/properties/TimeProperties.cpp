#include "bi/properties/TimeProperties.h"

#include "base/dates/Timestamps.h"
#include "base/text/Format.h"
#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"
#include "bi/frame/ITimeProvider.h"

#include <algorithm>

namespace Bi
{
namespace
{
// The date of the first run, in UTC. The first call stores it.
DateTime FirstLaunchDate(IDataContainer& data, const ITimeProvider& time)
{
    if (data.GetLong(BiSavedKeys::FirstLaunchDate, 0) == 0)
    {
        data.SetLong(BiSavedKeys::FirstLaunchDate, ToFileTime(time.UtcNow()));
        data.Save();
    }
    return FromFileTime(data.GetLong(BiSavedKeys::FirstLaunchDate, 0));
}
}

int64_t DeviceTimeProperty::Value()
{
    constexpr int64_t clockWasSetBack = 1000;
    const int64_t now = ToUnixMilliseconds(_time.UtcNow());
    _last = now > _last || _last - now > clockWasSetBack ? now : _last + 1;
    return _last;
}

std::string TimeZoneProperty::Value()
{
    const TimeSpan offset = _time.GetUtcOffset();
    return Format("{0}{1:d2}:{2:d2}", offset.Hours() >= 1 ? "+" : "", offset.Hours(), offset.Minutes());
}

ActiveDayProperty::ActiveDayProperty(IDataContainer& dataContainer, const ITimeProvider& time)
    : SavedProperty("active_day", dataContainer, BiSavedKeys::ActiveDay, 0),
      _data(dataContainer),
      _time(time),
      _lastCountedDay(time.ToLocal(FromFileTime(dataContainer.GetLong(BiSavedKeys::LastSessionDate, 0))).Date())
{
    CheckDay();
}

void ActiveDayProperty::CheckDay()
{
    const DateTime now = _time.UtcNow();
    const DateTime today = _time.ToLocal(now).Date();
    // After a flight west, today may be the day before the last counted one; it was counted already. If the last
    // counted day is even later, the clock was wrong then, and today counts.
    if (_lastCountedDay == today || _lastCountedDay == today.AddDays(1))
        return;
    _lastCountedDay = today;
    _data.SetLong(BiSavedKeys::LastSessionDate, ToFileTime(now));
    _data.SetInt(BiSavedKeys::ActiveDay, _data.GetInt(BiSavedKeys::ActiveDay, 0) + 1);
    _data.Save();
}

FirstLaunchDateProperty::FirstLaunchDateProperty(IDataContainer& dataContainer, const ITimeProvider& time)
    : FixedProperty("first_launch", ToUnixMilliseconds(FirstLaunchDate(dataContainer, time)))
{
}

DayFromInstallProperty::DayFromInstallProperty(IDataContainer& dataContainer, const ITimeProvider& time)
    : _time(time),
      _localInstallTime(time.ToLocal(FirstLaunchDate(dataContainer, time)))
{
}

int DayFromInstallProperty::Value()
{
    return std::max(0, (_time.ToLocal(_time.UtcNow()) - _localInstallTime).Days());
}

PlaytimeSecondsProperty::PlaytimeSecondsProperty(
    const BiSettings& settings, IDataContainer& dataContainer, const ITimeProvider& time)
    : _settings(settings),
      _data(dataContainer),
      _time(time)
{
    FoldSessionIntoTotal();
    ResetMarks();
}

int64_t PlaytimeSecondsProperty::Value()
{
    return _data.GetLong(BiSavedKeys::TotalPlayTimeSeconds, 0) + SessionSeconds();
}

void PlaytimeSecondsProperty::OnPause()
{
    _data.SetLong(BiSavedKeys::LastSessionPlayTimeSeconds, SessionSeconds());
    _isPaused = true;
    ResetMarks();
}

void PlaytimeSecondsProperty::OnResume()
{
    if (_settings.IsSessionEnd(_lastFocusTime, _time))
        FoldSessionIntoTotal();
    _isPaused = false;
    ResetMarks();
}

int64_t PlaytimeSecondsProperty::SessionSeconds() const
{
    const int64_t sinceMark = _isPaused ? 0 : _time.WholeSecondsSinceStartup() - _sessionMark;
    return _data.GetLong(BiSavedKeys::LastSessionPlayTimeSeconds, 0) + sinceMark;
}

void PlaytimeSecondsProperty::FoldSessionIntoTotal()
{
    const int64_t session = _data.GetLong(BiSavedKeys::LastSessionPlayTimeSeconds, 0);
    _data.SetLong(BiSavedKeys::TotalPlayTimeSeconds, _data.GetLong(BiSavedKeys::TotalPlayTimeSeconds, 0) + session);
    _data.SetLong(BiSavedKeys::LastSessionPlayTimeSeconds, 0);
}

void PlaytimeSecondsProperty::ResetMarks()
{
    _sessionMark = _time.WholeSecondsSinceStartup();
    _lastFocusTime = _time.UtcNow();
}

SessionNumberProperty::SessionNumberProperty(
    const BiSettings& settings, IDataContainer& dataContainer, const ITimeProvider& time)
    : SavedProperty("session_number", dataContainer, BiSavedKeys::SessionNumber, 0),
      _settings(settings),
      _data(dataContainer),
      _time(time)
{
    CountSession();
}

void SessionNumberProperty::OnPause()
{
    _lastFocusTime = _time.UtcNow();
}

void SessionNumberProperty::OnResume()
{
    if (_settings.IsSessionEnd(_lastFocusTime, _time))
        CountSession();
}

void SessionNumberProperty::CountSession()
{
    _data.SetInt(BiSavedKeys::SessionNumber, _data.GetInt(BiSavedKeys::SessionNumber, 0) + 1);
    _lastFocusTime = _time.UtcNow();
}
}
