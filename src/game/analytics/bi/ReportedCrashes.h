#pragma once

#include "ads/quality/AdEventRecorder.h"
#include "bi/sessions/ICrashInfoSource.h"
#include "services/crashes/CrashHandler.h"

// Provides the crashes of earlier runs to the reports for our server and to the advertisements.
class ReportedCrashes : public Object, public Bi::ICrashInfoSource, public ILastCrashes
{
public:
    explicit ReportedCrashes(CrashHandler& handler) : _handler(handler) {}

    Bi::LastCrashesInfo GetLastCrashes() override
    {
        Bi::LastCrashesInfo info{.CrashesId = _handler.GetLastCrashesId()};
        for (const CrashReadResult& crash : _handler.GetLastCrashes().LastCrashes)
            info.LastCrashes.push_back(
                {crash.Type, crash.Date, crash.Source, crash.Message, crash.StackTrace, crash.Background,
                 crash.WasRelaunchedDueToAnr()});
        return info;
    }
    void MarkCrashesReported() override { _handler.MarkCrashesReported(); }

    bool HadCrashesThisLaunch() const override { return _handler.HadCrashesThisLaunch(); }
    std::string GetLastCrashesId() const override { return _handler.GetLastCrashesId(); }

private:
    CrashHandler& _handler;
};
