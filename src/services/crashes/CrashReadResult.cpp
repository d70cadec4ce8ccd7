#include "services/crashes/CrashReadResult.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"

bool CrashReadResult::IsEmpty() const
{
    return Type.empty() && Source.empty() && Message.empty() && StackTrace.empty() && Date == 0 && !Background &&
           RawValue.IsEmpty();
}

bool CrashReadResult::WasRelaunchedDueToAnr() const
{
    const std::string* performed = RawValue.Find(CrashDataValues::RelaunchPerformed);
    return Source == AnrWatchdogSourceKey && performed && EqualIgnoringCase(*performed, "True");
}

std::string CrashReadResult::ToString() const
{
    if (IsEmpty())
        return "";
    std::string text = Format(
        "type={0}; source={1}; date={2}; message={3}; background={4}", Type, Source, Date, Message,
        std::string(Background ? "True" : "False"));
    if (!StackTrace.empty())
        text += "; stack_trace=" + StackTrace;
    for (const auto& [key, value] : RawValue)
        text += "; " + key + "=" + value;
    return text;
}
