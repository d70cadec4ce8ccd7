#pragma once

#include "game/events/contest/FakeContestMemberData.h"
#include "kit/player/Saved.h"

class MyDtTime;

class FakeContestPlayerSettings : public BasePlayerSettings
{
public:
    using Flag = Saved<bool, SavedForm::ExactFlag>;

    FakeContestPlayerSettings(Preferences& preferences, const MyDtTime& time)
        : BasePlayerSettings(preferences),
          _time(time)
    {
    }

    // These three go on from one contest to the next. The tier makes the rivals stronger or weaker.
    Saved<int> PlayerTier{this, "_FakeContestPlayerTier"};
    Flag IsDialogTutorialShown{this, "_FakeContestIsDialogTutorialShown"};
    Flag IsFinalized{this, "_FakeContestFinalized"};

    Saved<int> PlayerId{this, "_FakeContestPlayerId", -1};
    // How the rivals behave, as it was at the start.
    Saved<OrderedMap<BotType, BotConfig>> PlayerConfig{this, "_FakeContestPlayerConfig"};
    // The beginning by which their next actions are planned.
    Saved<DateTime> RaceStart{this, "_FakeContestRaceStart"};
    Saved<int> PrizeSeed{this, "_FakeContestPrizeSeed"};
    Flag IsFirstRewardDelivered{this, "_FakeContestFirstRewardDelivered"};
    Flag IsSecondRewardDelivered{this, "_FakeContestSecondRewardDelivered"};
    Flag IsMainRewardDelivered{this, "_FakeContestMainRewardDelivered"};
    // The place that a button has shown last, and the one that was computed last.
    Saved<int> EarlyPlayerPlace{this, "_FakeContestEarlyPlayerPlace"};
    Saved<int> PlayerPlace{this, "_FakeContestPlayerPlace"};

    // The contest was explained in a level.
    Flag IsFakeContestTutorialShown{this, "_IsFakeContestTutorialShown"};

    // Empty when there is none; one that cannot be read is a stand-in rival.
    FakeContestMemberData GetMemberData(int id);
    void SetMemberData(int id, const FakeContestMemberData& data) { Member(id) = data; }
    FakeContestMemberData UnknownBot() const;
    // Forgets one contest.
    void ClearAll(int memberCount);

private:
    Saved<FakeContestMemberData> Member(int id);

    const MyDtTime& _time;
};
