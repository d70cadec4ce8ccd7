// Shows a reminder while the game is closed. The timer of the user's service manager starts it.

#include "base/files/UserFolders.h"
#include "engine/resources/ResourceFolder.h"
#include "services/alarms/DesktopNotifier.h"
#include "services/alarms/ReminderTimer.h"

#include <cstdio>
#include <spawn.h>
#include <unistd.h>

namespace
{
void LaunchGame(const std::filesystem::path& program)
{
    posix_spawnattr_t attributes;
    posix_spawnattr_init(&attributes);
    posix_spawnattr_setflags(&attributes, POSIX_SPAWN_SETSID);
    char* arguments[] = {const_cast<char*>(program.c_str()), nullptr};
    pid_t game = 0;
    const int error = posix_spawn(&game, program.c_str(), nullptr, &attributes, arguments, environ);
    posix_spawnattr_destroy(&attributes);
    if (error != 0)
        throw std::system_error(error, std::generic_category(), program.string());
}

void Remind()
{
    const AlarmStore store(UserDataFolder());
    if (store.IsGameRunning())
        return;
    const std::filesystem::path programs = ResourceFolder().parent_path();
    SessionBus bus;
    DesktopNotifier notifier(bus, store, ResourceFolder());
    // Without a desktop session, reminders that are due wait until the timer starts this program again.
    if (!notifier.HasService())
        return;
    bool isClicked = false;
    // The timer does not start this program again while it is running, so the next reminder is shown here as well.
    for (notifier.Update(); notifier.IsShowing() && bus.IsOpen(); notifier.Update(!isClicked && !store.IsGameRunning()))
        isClicked = notifier.WaitForClick(1000);
    if (store.IsGameRunning())
        return;
    // The game manages the timer itself. Removing the timer's units now would also end the game that was just started.
    if (isClicked)
        LaunchGame(programs / "tessarine");
    else if (const AlarmBook book = store.Read(); book.IsAllowed != true || book.Pending.empty())
        ReminderTimer(bus, programs / "tessarine-remind").Set(false);
}
}

int main()
{
    try
    {
        Remind();
        return 0;
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
