#include "game/tournament/TournamentWords.h"

#include "engine/journeys/JourneyWords.h"
#include "game/tournament/TournamentController.h"

void AddTournamentWords(JourneyWords& words)
{
    // All but the state only with a room.
    words.Add(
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
