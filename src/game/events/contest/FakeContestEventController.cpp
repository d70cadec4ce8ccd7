#include "game/events/contest/FakeContestEventController.h"

#include "base/random/Random.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/contest/BotNames.h"
#include "game/events/contest/FakeContestBotPoolController.h"
#include "game/events/contest/RegattaViewConfig.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/chests/RewardHelper.h"
#include "kit/player/PlayerSettings.h"

namespace
{
GetBonusType KeyOfChest(ContestPrize prize)
{
    return prize == ContestPrize::FirstChest ? GetBonusType::RewardedVideo : GetBonusType::InApp;
}
}

void FakeContestEventController::OnStart()
{
    // The previous contest may have disappeared without OnFinish.
    _settings->ClearAll(ContestMembersCount);
    _settings->IsFakeContestTutorialShown = false;
    SetFinalized(false);

    const auto names = _names->CreateGenerator(_player->LocaleName);
    _settings->PlayerId = _playerId = _random->Range(0, ContestMembersCount);
    const std::vector<BotType> types = ContestRules::GenerateBots(_playerId, *_random);
    for (int id = 0; id < ContestMembersCount; ++id)
        _settings->SetMemberData(
            id, {.AvatarId = _random->Range(0, int(RegattaViewConfig::AvatarConfigs.size())),
                 .Name = id == _playerId ? "" : names->GenerateName(),
                 .BotType = types[size_t(id)]});

    _settings->PrizeSeed = _random->Range(0, std::numeric_limits<int32_t>::max());
    GeneratePrize();
    StartBots();
}

void FakeContestEventController::OnRestore()
{
    _playerId = _settings->PlayerId;
    if (_playerId < 0 || _playerId >= ContestMembersCount)
        return OnStart();
    RepairMembers();
    GeneratePrize();
    StartBots();
}

// Restores one player and four rivals if the saved data was damaged.
void FakeContestEventController::RepairMembers()
{
    for (int id = 0; id < ContestMembersCount; ++id)
    {
        const bool isPlayer = _settings->GetMemberData(id).MemberType() == RegattaMemberType::Player;
        if (isPlayer != (id == _playerId))
            _settings->SetMemberData(id, isPlayer ? _settings->UnknownBot() : FakeContestMemberData());
    }
}

void FakeContestEventController::GeneratePrize()
{
    _prize = {};
    for (const RewardEntry& entry : _rewards->GenerateReward(_settings->PrizeSeed, Config().WinRewardConfig.Reward))
        if (!entry.IsBonus)
            _prize[entry.Kind] += entry.Amount;
}

void FakeContestEventController::StartBots()
{
    if (IsEventStarted() && !IsFinalized())
        _bots->StartBots(Record());
}

void FakeContestEventController::OnExpire()
{
    StartBots();
    // A player without a prize sees their place on the button. The next event need not wait until they open the dialog.
    if (IsExpired() && !HasAnyReward())
        OnFinalDialogShown();
}

void FakeContestEventController::OnFinish()
{
    _bots->StopBots();
    _playerId = -1;
    _settings->ClearAll(ContestMembersCount);
    _settings->IsFakeContestTutorialShown = false;
    BaseScheduleEventController::OnFinish();
}

void FakeContestEventController::FinalizeEvent()
{
    if (!IsEventStarted() || IsFinalized())
        return;
    // Lets the rivals play everything that was due before the end.
    StartBots();
    _bots->StopBots();

    ContestRules::Members members = GetMembersData();
    if (const std::optional<int> id = ContestRules::FindTieBreaker(members))
    {
        ++members[size_t(*id)].Score;
        _settings->SetMemberData(*id, members[size_t(*id)]);
    }
    const int place = ComputePlayerPlace();
    _analytics->TrackEventRegataVictoryPlayerPlace(place);
    _analytics->TrackEventRegataElementCollected(GetPlayerScore());
    _settings->PlayerTier = ContestRules::NextTier(_settings->PlayerTier, place, Config().PlayerTierAfterWin);
    BaseScheduleEventController::FinalizeEvent();
    _analytics->TrackDebugEventRegataFinalize(DescribeMembers());
}

void FakeContestEventController::CollectBouy(int count)
{
    if (!IsEventStarted() || IsExpired() || IsFinalized())
        return;
    FakeContestMemberData player = _settings->GetMemberData(_playerId);
    player.Score += count;
    _settings->SetMemberData(_playerId, player);
    OnPlayerProgressChanged(player.Score);
    _analytics->TrackDebugEventRegataBuoyCollected(count);
}

int FakeContestEventController::GetPlayerScore() const
{
    return IsEventStarted() ? _settings->GetMemberData(_playerId).Score : 0;
}

int FakeContestEventController::ComputePlayerPlace() const
{
    if (!IsEventStarted())
        return -1;
    const int place = ContestRules::PlaceOf(GetMembersData(), _playerId);
    if (place != _settings->PlayerPlace)
        _settings->PlayerPlace = place;
    return place;
}

ContestRules::Members FakeContestEventController::GetMembersData() const
{
    ContestRules::Members members;
    for (int id = 0; id < ContestMembersCount; ++id)
        members.push_back(_settings->GetMemberData(id));
    return members;
}

AnalyticsMap FakeContestEventController::DescribeMembers() const
{
    AnalyticsMap scores;
    int id = 0;
    for (const FakeContestMemberData& member : GetMembersData())
        scores.Set(ContestRules::DescribeMember("Member", id++, member), member.Score);
    return scores;
}

FakeContestPlayerSettings::Flag& FakeContestEventController::DeliveredFlag(ContestPrize prize) const
{
    return prize == ContestPrize::FirstChest    ? _settings->IsFirstRewardDelivered
           : prize == ContestPrize::SecondChest ? _settings->IsSecondRewardDelivered
                                                : _settings->IsMainRewardDelivered;
}

bool FakeContestEventController::IsDue(ContestPrize prize) const
{
    if (!IsEventStarted() || IsDelivered(prize))
        return false;
    if (prize == ContestPrize::Main)
        return IsExpired() && ComputePlayerPlace() == 1 && !_prize.IsEmpty();
    const FakeContestConfig& config = Config();
    const int needed =
        prize == ContestPrize::FirstChest ? config.RewardChestElementCount : config.InAppChestElementCount;
    return GetPlayerScore() >= needed;
}

bool FakeContestEventController::HasAnyReward() const
{
    return IsDue(ContestPrize::FirstChest) || IsDue(ContestPrize::SecondChest) || CanGetMainPrize();
}

std::shared_ptr<IRewardProxy> FakeContestEventController::CreateChest(ContestPrize prize) const
{
    if (prize != ContestPrize::Main)
        return std::make_shared<RewardChestConfigProxy>(
            Config().SecondaryRewardConfig.At(KeyOfChest(prize)), *_rewards);

    RewardEntries goods;
    for (const auto& [kind, amount] : _prize)
        goods.push_back({kind, amount, false});
    const RewardChestConfig& chest = Config().WinRewardConfig;
    return std::make_shared<RewardChestConfigProxy>(
        chest.ChestId, chest.BonusType, chest.PaymentConfig.PaymentConfig, chest.DiscountPaymentConfig.PaymentConfig,
        std::move(goods));
}

void FakeContestEventController::MarkDelivered(ContestPrize prize)
{
    DeliveredFlag(prize) = true;
    if (prize != ContestPrize::Main)
        return _analytics->TrackEventRegataGetAddReward(int(prize) + 1);
    _analytics->TrackEventRegataGetFirstPlaceReward();
    OnFinalDialogShown();
}
