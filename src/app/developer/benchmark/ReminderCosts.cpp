#include "app/developer/benchmark/ReminderCosts.h"

#include "app/developer/benchmark/Measures.h"
#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/notifications/NotificationsManager.h"

void MeasureReminders()
{
    constexpr int runs = 10;
    constexpr int slotsOfARun = 41;
    constexpr double secondsOfARun = 4;

    JourneyWorld world;
    JourneyPlayer player(world);
    player.Start({});
    player.Run(8);
    double added = 0;
    for (int run = 0; run < runs; ++run)
    {
        const double start = ProcessorSeconds();
        player.Run(secondsOfARun);
        const double idleEnd = ProcessorSeconds();
        player.Services().Get<INotificationsManager>().UpdateScheduleAll();
        player.Run(secondsOfARun);
        added += (ProcessorSeconds() - idleEnd) - (idleEnd - start);
    }
    Print("one slot of the reminders, mean", added * 1000 / (runs * slotsOfARun), "ms");
}
