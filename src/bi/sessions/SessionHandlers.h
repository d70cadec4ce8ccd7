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

// Once for each installation.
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

// Nobody knows at a pause whether the player comes back. So the record is made and stored with every pause, and sent
// when the session turns out to have ended: after a long pause, or at the next start.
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
    // When the present stretch in focus began, in whole seconds of the run.
    int64_t _sessionMark;
    DateTime _lastFocusTime;
};

// At every start, and after every long pause.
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

// Whenever the source knows of crashes; without a source there are none.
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
