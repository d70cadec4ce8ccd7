#pragma once

#include "game/play/finish/CompleteGameInfo.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/tournament/TournamentController.h"

// Adds a level's points to all ratings of the player. Their previous values go into info, for the final screen.
inline void AddLevelPoints(
    CompleteGameInfo& info, int points, PlayerProgressSettings& progress, TournamentController& tournament)
{
    info.ComboAmount = points;
    info.PreviousRating = progress.RatingScore;
    info.PreviousTournamentRating = tournament.IsUserConnected() ? tournament.UserScore() : 0;
    progress.RatingScore += points;
    progress.AddMonthRaiting(points);
    tournament.UpdateUserScore(points);
}
