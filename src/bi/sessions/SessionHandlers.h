#pragma once

#include "base/dates/DateTime.h"
#include "bi/frame/LifecycleHandlers.h"

namespace Bi
{
class BiInternalEvents;
class BiSettings;
class ICrashInfoSource;
class IDataContainer;
class ITimeProvider;

// Knows when one of the client's own events is due.
class IHandler
{
public:
    virtual ~IHandler() = default;
    virtual bool Can() const = 0;
    // Sends the event if it is due.
    virtual void Fire() = 0;
};

// Sends its event once for each installation.
class FirstLaunchHandler : public IHandler
{
public:
    FirstLaunchHandler(IDataContainer& dataContainer, BiInternalEvents& internalEvents)
        : _data(dataContainer),
          _events(internalEvents)
    {
    }

    bool Can() const override;
    void Fire() override;

private:
    IDataContainer& _data;
    BiInternalEvents& _events;
};

// When the game is paused, nobody knows whether the player will come back. So the record is made and stored at every
// pause, and sent when it is clear that the session has ended: after a long pause, or at the next start.
class EndSessionHandler : public IHandler, public IPauseHandler, public IResumeHandler, public IQuitHandler
{
public:
    EndSessionHandler(
        const BiSettings& settings, IDataContainer& dataContainer, BiInternalEvents& internalEvents,
        const ITimeProvider& time);

    bool Can() const override;
    void Fire() override;
    void OnPause() override;
    void OnResume() override;
    void OnQuit() override { OnPause(); }

private:
    void ResetMarks();

    const BiSettings& _settings;
    IDataContainer& _data;
    BiInternalEvents& _events;
    const ITimeProvider& _time;
    // When the game last got the focus, in whole seconds since its start.
    int64_t _sessionMark;
    DateTime _lastFocusTime;
};

// Sends its event at every start, and after every long pause.
class NewSessionHandler : public IHandler, public IPauseHandler, public IResumeHandler
{
public:
    NewSessionHandler(
        const BiSettings& settings, IDataContainer& dataContainer, BiInternalEvents& internalEvents,
        const ITimeProvider& time);

    bool Can() const override;
    void Fire() override;
    void OnPause() override;
    void OnResume() override;

private:
    const BiSettings& _settings;
    IDataContainer& _data;
    BiInternalEvents& _events;
    const ITimeProvider& _time;
    DateTime _lastFocusTime;
    bool _isFromBackground = false;
};

// Sends its event whenever the source knows of crashes. The source may be null.
class CrashInfoHandler : public IHandler
{
public:
    CrashInfoHandler(BiInternalEvents& internalEvents, ICrashInfoSource* crashInfoSource)
        : _events(internalEvents),
          _source(crashInfoSource)
    {
    }

    bool Can() const override;
    void Fire() override;

private:
    BiInternalEvents& _events;
    ICrashInfoSource* _source;
};
}
