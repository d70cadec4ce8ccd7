#pragma once

#include "base/log/Dbg.h"
#include "base/objects/Object.h"

// Tells developers what is planned and what was clicked.
class NotificationsLogger : public Object
{
public:
    static constexpr std::string_view NotificationsTag = "[Notifications]";

    bool IsEnabled = false;

    template <class... Arguments>
    void Log(std::string_view format, const Arguments&... arguments) const
    {
        if (IsEnabled)
            Dbg::Write(LogLevel::Debug, {std::string(NotificationsTag) + " " + Format(format, arguments...)});
    }
};
