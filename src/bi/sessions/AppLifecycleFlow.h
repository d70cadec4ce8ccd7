#pragma once

#include "base/tasks/Task.h"
#include "bi/frame/LifecycleHandlers.h"
#include "engine/frame/AppLifeCycleController.h"

#include <vector>

namespace Bi
{
class IDataContainer;
class IInternalLogger;

// Notifies its participants, in order, when the game loses the focus, gets it back or quits, and then saves their
// changes. A return is announced at the end of its frame, or before the first event that is sent in that frame.
class AppLifecycleFlow : public Object, public ILifeCycleSubscriber
{
public:
    AppLifecycleFlow(IDataContainer& dataContainer, IInternalLogger& logger, AppLifeCycleController& lifeCycle);
    ~AppLifecycleFlow() override { Dispose(); }

    // Registers the participant for each of the three interfaces that it implements.
    template <class Participant>
    AppLifecycleFlow& Register(Participant& participant)
    {
        if (auto* handler = dynamic_cast<IPauseHandler*>(&participant))
            _pauseHandlers.push_back(handler);
        if (auto* handler = dynamic_cast<IResumeHandler*>(&participant))
            _resumeHandlers.push_back(handler);
        if (auto* handler = dynamic_cast<IQuitHandler*>(&participant))
            _quitHandlers.push_back(handler);
        return *this;
    }

    template <class Pointers>
    AppLifecycleFlow& RegisterRange(const Pointers& participants)
    {
        for (const auto& participant : participants)
            if (participant)
                Register(*participant);
        return *this;
    }

    void Subscribe();
    void Dispose();
    void Commit();

    bool IsResumePending() const { return _isResumePending; }
    void FlushPendingResume();
    // Keeps a pending return from being announced at the end of the frame. Returns the new token.
    int InvalidateScheduledResume() { return ++_token; }

private:
    void OnAppFocus(bool hasFocus) override;
    void OnAppPause(bool) override {}
    void OnAppQuit() override;

    Task<> ScheduleResume();

    template <class Handler>
    void RunQueue(const std::vector<Handler*>& handlers, void (Handler::*step)());

    IDataContainer& _data;
    IInternalLogger& _logger;
    AppLifeCycleController& _lifeCycle;
    std::vector<IPauseHandler*> _pauseHandlers;
    std::vector<IResumeHandler*> _resumeHandlers;
    std::vector<IQuitHandler*> _quitHandlers;
    bool _hasFocus = true;
    bool _isResumePending = false;
    int _token = 0;
};
}
