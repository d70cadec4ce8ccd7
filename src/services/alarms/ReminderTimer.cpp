#include "services/alarms/ReminderTimer.h"

#include "base/files/UserFolders.h"
#include "base/files/WholeFile.h"
#include "base/text/Split.h"

#include <utility>

namespace
{
constexpr SessionBus::Peer ServiceManager{
    "org.freedesktop.systemd1", "/org/freedesktop/systemd1", "org.freedesktop.systemd1.Manager"};
constexpr const char* ReminderTimerUnit = "tessarine-remind.timer";
constexpr const char* ReminderServiceUnit = "tessarine-remind.service";
constexpr const char* ReminderTimerText = R"([Unit]
Description=Looks for reminders of Tessarine Cove

[Timer]
OnCalendar=*:0/15

[Install]
WantedBy=timers.target
)";

std::filesystem::path UserUnitsFolder()
{
    return UserConfigFolder() / "systemd" / "user";
}

std::string QuotedForUnit(std::string text)
{
    for (const auto& [from, to] : {std::pair{"\\", "\\\\"}, {"\"", "\\\""}, {"\n", "\\n"}, {"\r", "\\r"}, {"%", "%%"}})
        text = Replace(text, from, to);
    return '"' + text + '"';
}
}

void ReminderTimer::Set(bool isWanted)
{
    if (std::exchange(_isSet, isWanted) != isWanted)
        isWanted ? Install() : Remove();
}

// When a click starts the game, the game must outlive the unit and find the folder in which the click is recorded. If
// the player has deleted the game, the unit starts nothing.
std::string ReminderTimer::ServiceText() const
{
    return "[Unit]\nDescription=Shows a reminder of Tessarine Cove\nConditionFileIsExecutable=" +
           Replace(_program.string(), "%", "%%") + "\n\n[Service]\nKillMode=process\nEnvironment=" +
           QuotedForUnit("XDG_DATA_HOME=" + UserDataFolder().parent_path().string()) +
           "\nExecStart=" + QuotedForUnit(_program.string()) + "\n";
}

void ReminderTimer::Install()
{
    if (!_bus.Call(ServiceManager, "GetDefaultTarget"))
        return;
    const std::filesystem::path folder = UserUnitsFolder();
    if (ReadWholeFile(folder / ReminderServiceUnit) != ServiceText() ||
        ReadWholeFile(folder / ReminderTimerUnit) != ReminderTimerText)
    {
        std::filesystem::create_directories(folder);
        WriteWholeFile(folder / ReminderServiceUnit, ServiceText());
        WriteWholeFile(folder / ReminderTimerUnit, ReminderTimerText);
        _bus.Call(ServiceManager, "EnableUnitFiles", "asbb", 1, ReminderTimerUnit, 0, 1);
        _bus.Call(ServiceManager, "Reload");
    }
    _bus.Call(ServiceManager, "StartUnit", "ss", ReminderTimerUnit, "replace");
}

void ReminderTimer::Remove()
{
    const std::filesystem::path folder = UserUnitsFolder();
    if (!std::filesystem::exists(folder / ReminderTimerUnit) && !std::filesystem::exists(folder / ReminderServiceUnit))
        return;
    _bus.Call(ServiceManager, "StopUnit", "ss", ReminderTimerUnit, "replace");
    _bus.Call(ServiceManager, "DisableUnitFiles", "asb", 1, ReminderTimerUnit, 0);
    std::filesystem::remove(folder / ReminderTimerUnit);
    std::filesystem::remove(folder / ReminderServiceUnit);
    _bus.Call(ServiceManager, "Reload");
}
