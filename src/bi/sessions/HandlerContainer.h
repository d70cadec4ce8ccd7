#pragma once

#include "bi/sessions/SessionHandlers.h"

#include <array>

namespace Bi
{
// Sends those of the client's own events that are due, in a fixed order: at the start, and after every return.
class HandlerContainer : public IResumeHandler
{
public:
    HandlerContainer(
        const BiSettings& settings, IDataContainer& dataContainer, BiInternalEvents& internalEvents,
        const ITimeProvider& time, ICrashInfoSource* crashInfoSource)
        : _firstLaunch(dataContainer, internalEvents),
          _endSession(settings, dataContainer, internalEvents, time),
          _newSession(settings, dataContainer, internalEvents, time),
          _crashInfo(internalEvents, crashInfoSource)
    {
    }

    std::array<IHandler*, 4> Handlers() { return {&_firstLaunch, &_endSession, &_newSession, &_crashInfo}; }

    void FireHandlers()
    {
        for (IHandler* handler : Handlers())
            handler->Fire();
    }

    void OnResume() override { FireHandlers(); }

private:
    FirstLaunchHandler _firstLaunch;
    EndSessionHandler _endSession;
    NewSessionHandler _newSession;
    CrashInfoHandler _crashInfo;
};
}
