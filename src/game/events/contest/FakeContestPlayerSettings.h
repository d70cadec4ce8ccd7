#pragma once

#include "game/events/contest/FakeContestMemberData.h"
#include "kit/player/Saved.h"

class MyDtTime;

class FakeContestPlayerSettings : public BasePlayerSettings
{
public:
    using Flag = Saved<bool, SaveFormat::ExactFlag>;

    FakeContestPlayerSettings(Preferences& preferences, const MyDtTime& time)
        : BasePlayerSettings(preferences),
          _time(time)
    {
    }

    // ClearAll keeps these three. The tier makes the rivals stronger or weaker.
    Saved<int> PlayerTier{this, "_FakeContestPlayerTier"};
    Flag IsDialogTutorialShown{this, "_FakeContestIsDialogTutorialShown"};
    Flag IsFinalized{this, "_FakeContestFinalized"};

    Saved<int> PlayerId{this, "_FakeContestPlayerId", -1};
    // The rivals' configuration, fixed when the race starts.
    Saved<OrderedMap<BotType, BotConfig>> PlayerConfig{this, "_FakeContestPlayerConfig"};
    // The start of the race on which the rivals' planned actions are based.
    Saved<DateTime> RaceStart{this, "_FakeContestRaceStart"};
    Saved<int> PrizeSeed{this, "_FakeContestPrizeSeed"};
    Flag IsFirstRewardDelivered{this, "_FakeContestFirstRewardDelivered"};
    Flag IsSecondRewardDelivered{this, "_FakeContestSecondRewardDelivered"};
    Flag IsMainRewardDelivered{this, "_FakeContestMainRewardDelivered"};
    // The place that a button last showed, and the place that was last computed.
    Saved<int> EarlyPlayerPlace{this, "_FakeContestEarlyPlayerPlace"};
    Saved<int> PlayerPlace{this, "_FakeContestPlayerPlace"};

    // Whether the invitation to this contest was shown in a level.
    Flag IsFakeContestTutorialShown{this, "_IsFakeContestTutorialShown"};

    // Default data if nothing is saved; a stand-in rival if the saved data cannot be read.
    FakeContestMemberData GetMemberData(int id);
    void SetMemberData(int id, const FakeContestMemberData& data) { Member(id) = data; }
    FakeContestMemberData UnknownBot() const;
    // Deletes the data of one race, except the flags IsFinalized and IsFakeContestTutorialShown.
    void ClearAll(int memberCount);

private:
    Saved<FakeContestMemberData> Member(int id);

    const MyDtTime& _time;
};
