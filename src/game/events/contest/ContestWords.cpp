#include "game/events/contest/ContestWords.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyWords.h"
#include "game/events/contest/FakeContestEventController.h"

void AddContestWords(JourneyWords& words)
{
    // The player's score, place and tier, and the score of the best rival.
    words.Add(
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
    words.Add("buoys", [](FakeContestEventController& contest, int count) { contest.CollectBouy(count); });

    words.AddWayOut("FakeContestDialogController/Explanation");
}
