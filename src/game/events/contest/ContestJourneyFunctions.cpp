#include "game/events/contest/ContestJourneyFunctions.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/events/contest/FakeContestEventController.h"

void AddContestJourneyFunctions(JourneyFunctions& functions)
{
    // The player's score, place and tier, and the score of the best rival.
    functions.Add(
        "regatta",
        [](FakeContestEventController& contest, FakeContestPlayerSettings& settings)
        {
            int rival = 0;
            for (const FakeContestMemberData& member : contest.GetMembersData())
                if (member.MemberType() == RegattaMemberType::Bot)
                    rival = std::max(rival, member.Score);
            Json race = Json::Object();
            race.Set("score", contest.GetPlayerScore());
            race.Set("place", contest.ComputePlayerPlace());
            race.Set("tier", settings.PlayerTier.Get());
            race.Set("rival", rival);
            return race;
        });
    functions.Add("buoys", [](FakeContestEventController& contest, int count) { contest.CollectBouy(count); });

    functions.AddWayOut("FakeContestDialogController/Explanation");
}
