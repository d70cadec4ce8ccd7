#include "game/events/contest/FakeContestPlayerSettings.h"

#include "kit/time/MyDtTime.h"

Saved<FakeContestMemberData> FakeContestPlayerSettings::Member(int id)
{
    return {this, "_FakeContestMember_" + std::to_string(id), UnknownBot()};
}

FakeContestMemberData FakeContestPlayerSettings::UnknownBot() const
{
    return {.Name = "unknown", .BotType = BotType::Afk, .NextActionTime = _time.Now()};
}

FakeContestMemberData FakeContestPlayerSettings::GetMemberData(int id)
{
    const Saved<FakeContestMemberData> member = Member(id);
    return member.IsStored() ? member.Get() : FakeContestMemberData();
}

void FakeContestPlayerSettings::ClearAll(int memberCount)
{
    for (int id = 0; id < memberCount; ++id)
        Member(id).Delete();
    PlayerConfig.Delete();
    RaceStart.Delete();
    for (Saved<int>* number : {&PlayerId, &PrizeSeed, &EarlyPlayerPlace, &PlayerPlace})
        number->Delete();
    for (Flag* flag : {&IsFirstRewardDelivered, &IsSecondRewardDelivered, &IsMainRewardDelivered})
        flag->Delete();
}
