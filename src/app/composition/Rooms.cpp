#include "app/composition/Composition.h"
#include "app/composition/Room.h"

// Each function is defined in the file of its name in the folder "rooms".
Room AnalyticsRoom();
Room CrashesRoom();
Room CaptureRoom();
Room BiRoom();
Room LevelsRoom();
Room PlayRoom();
Room ScreensRoom();
Room PlacementsRoom();
Room ConnectionRoom();
Room AdvertisingRoom();
Room AccountRoom();
Room SupportRoom();
Room ConsentRoom();
Room NotificationsRoom();
Room DeveloperRoom();
Room ProfileRoom();
Room RewardsRoom();
Room MoneyBoxRoom();
Room RouletteRoom();
Room RewardRoadRoom();
Room AquariumRoom();
Room StoreRoom();
Room HintsRoom();
Room DailyRoom();
Room StarDayRoom();
Room EventsRoom();
Room LettersRoom();
Room MarathonRoom();
Room ContestRoom();
Room TradingRoom();
Room DiveRoom();
Room QuestsRoom();
Room TournamentRoom();
Room TeamsRoom();

const std::vector<Room>& Rooms()
{
    // clang-format off
    static const std::vector<Room> rooms{
        CrashesRoom(),
        CaptureRoom(),
        BiRoom(),
        AnalyticsRoom(),
        LevelsRoom(),
        PlayRoom(),
        ScreensRoom(),
        PlacementsRoom(),
        ConnectionRoom(),
        AdvertisingRoom(),
        AccountRoom(),
        SupportRoom(),
        ConsentRoom(),
        NotificationsRoom(),
        ProfileRoom(),
        RewardsRoom(),
        MoneyBoxRoom(),
        RouletteRoom(),
        RewardRoadRoom(),
        AquariumRoom(),
        StoreRoom(),
        HintsRoom(),
        DailyRoom(),
        StarDayRoom(),
        EventsRoom(),
        LettersRoom(),
        MarathonRoom(),
        ContestRoom(),
        TradingRoom(),
        DiveRoom(),
        QuestsRoom(),
        TournamentRoom(),
        TeamsRoom(),
        DeveloperRoom(),
    };
    // clang-format on
    return rooms;
}

void InstallRooms(Container& container)
{
    for (const Room& room : Rooms())
        if (room.InstallForGame)
            room.InstallForGame(container);
}

void InstallRoomsForScene(Container& scene, Node& root)
{
    for (const Room& room : Rooms())
        if (room.InstallForScene)
            room.InstallForScene(scene, root);
}
