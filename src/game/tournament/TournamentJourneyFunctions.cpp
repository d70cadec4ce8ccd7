#include "game/tournament/TournamentJourneyFunctions.h"

#include "engine/journeys/JourneyFunctions.h"
#include "game/tournament/TournamentController.h"

void AddTournamentJourneyFunctions(JourneyFunctions& functions)
{
    // Without a room there is only the state.
    functions.Add(
        "tournament",
        [](TournamentController& tournament)
        {
            Json standing = Json::Object();
            standing.Set("state", EnumName(tournament.State()));
            if (!tournament.IsRoomConnected())
                return standing;
            standing.Set("week", tournament.Connection().Week->LocalWeekId);
            standing.Set("league", tournament.League());
            standing.Set("place", tournament.RoomModel().PlayerPlace);
            standing.Set("score", tournament.UserScore());
            return standing;
        });
}
