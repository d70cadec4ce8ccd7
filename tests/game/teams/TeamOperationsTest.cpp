#include "game/teams/TeamOperations.h"

#include "base/random/Guid.h"
#include "cloud/teams/TeamRules.h"

#include <gtest/gtest.h>
#include <random>

namespace
{
class TeamOperationsTest : public testing::Test
{
protected:
    TeamOperationsTest()
    {
        TeamOperations::Create(Team, Actor("ann"), {.MinLevel = 10});
        TeamOperations::Join(Team, Actor("bob", 10));
        TeamOperations::Join(Team, Actor("cid", 30));
    }

    TeamActor Actor(const std::string& id, int glow = 0)
    {
        const std::string key = std::to_string(++Keys);
        return {id, {.Name = id, .Glow = glow}, 10, Now, Config, key + "a", key + "b"};
    }
    TeamFailure Ask(const std::string& id)
    {
        return TeamOperations::Post(Team, Actor(id), TeamChatMessageType::HelpRequest, "");
    }
    std::string Newest() const { return Team.ChatKeys().back(); }

    TeamsConfig Config{.HelpRequestRestTimeMin = 60, .HelpRequestLifetimeHours = 1, .MaxMembersCount = 3};
    DateTime Now{2026, 1, 1};
    int Keys = 100;
    TeamDocument Team;
};
}

TEST_F(TeamOperationsTest, JoiningAsksForTypeThenLevelThenRoom)
{
    TeamActor dan = Actor("dan");
    EXPECT_EQ(TeamOperations::Join(Team, dan), TeamFailure::Full);
    dan.Level = 9;
    EXPECT_EQ(TeamOperations::Join(Team, dan), TeamFailure::LevelTooLow);
    EXPECT_EQ(TeamOperations::Edit(Team, Actor("bob"), {.JoinType = 1}), TeamFailure::NotAllowed);
    TeamOperations::Edit(Team, Actor("ann"), {.MinLevel = 10, .JoinType = 1});
    EXPECT_EQ(TeamOperations::Join(Team, dan), TeamFailure::Private);
    // A player who is still listed is not counted twice.
    EXPECT_EQ(TeamOperations::Join(Team, Actor("bob")), TeamFailure::None);
    EXPECT_EQ(Team.TeamInfo->MembersCount, 3);
}

TEST_F(TeamOperationsTest, WhoGoesTakesHisRequestAlongAndLeavesTheLeadToTheBest)
{
    Ask("ann");
    const std::string request = Newest();
    TeamOperations::Post(Team, Actor("ann"), TeamChatMessageType::Message, "Bye");
    const std::string line = Newest();
    EXPECT_EQ(TeamOperations::Kick(Team, Actor("bob"), "cid"), TeamFailure::NotAllowed);
    TeamOperations::Leave(Team, Actor("ann"));
    EXPECT_EQ(Team.TeamInfo->LeaderId, "cid");
    EXPECT_EQ(Team.Chat.At(Newest()).Message, "Teams.Screen.Tab.System.Message4|cid");
    EXPECT_FALSE(Team.Chat.Contains(request));
    EXPECT_TRUE(Team.Chat.Contains(line));

    TeamActor bob = Actor("bob");
    bob.Member.Name = "cid";
    TeamOperations::Leave(Team, bob);
    EXPECT_EQ(Team.Chat.At(Newest()).Message, "Teams.Screen.Tab.System.Message3|bob") << "cid is still there";
}

TEST_F(TeamOperationsTest, ARequestTakesOneHelpOfEachOtherMemberAndIsCollectedByItsOwner)
{
    Ask("ann");
    const std::string key = Newest();
    EXPECT_EQ(TeamOperations::Help(Team, Actor("ann"), key, ""), TeamFailure::NotAllowed);
    EXPECT_EQ(TeamOperations::Help(Team, Actor("bob"), key, ""), TeamFailure::None);
    EXPECT_EQ(TeamOperations::Help(Team, Actor("bob"), key, ""), TeamFailure::NotAllowed);
    EXPECT_EQ(Team.WeeklyHelp.At("w52-2026").At("bob"), 1);
    EXPECT_EQ(TeamOperations::Collect(Team, Actor("ann"), key), TeamFailure::NotAllowed);
    Team.Chat.At(key).HelpRequest.Current = 5;
    EXPECT_EQ(TeamOperations::Help(Team, Actor("cid"), key, ""), TeamFailure::None) << "until it is collected";
    EXPECT_EQ(TeamOperations::Collect(Team, Actor("bob"), key), TeamFailure::NotAllowed);
    EXPECT_EQ(TeamOperations::Collect(Team, Actor("ann"), key), TeamFailure::None);
    EXPECT_EQ(Ask("ann"), TeamFailure::NotAllowed);
    // A request that has expired does not block the next one, even if nobody has written to the team since.
    for (int i = 0; i < 2; ++i)
    {
        Now = Now.AddHours(1.1);
        EXPECT_EQ(Ask("ann"), TeamFailure::None);
    }
}

TEST_F(TeamOperationsTest, HelpThatTheTeamHasGivenWaitsForAnOwnerWhoIsAway)
{
    Ask("ann");
    const std::string key = Newest();
    Team.Chat.At(key).HelpRequest.Current = 5;
    Now = Now.AddDays(9);
    Config.ChatMessagesMaxCount = 3;
    for (int i = 0; i < 3; ++i)
        TeamOperations::Post(Team, Actor("bob"), TeamChatMessageType::Message, "");
    TeamOperations::CleanUp(Team, Actor("bob"));
    EXPECT_EQ(Team.ChatKeys(), (std::vector<std::string>{key, "106a", "107a"}));
    EXPECT_EQ(Ask("ann"), TeamFailure::NotAllowed) << "she has to collect first";
    EXPECT_EQ(TeamOperations::Collect(Team, Actor("ann"), key), TeamFailure::None);
    EXPECT_EQ(Ask("ann"), TeamFailure::None);
}

TEST_F(TeamOperationsTest, WhoeverWritesIsKnownByHisPresentNameAndTrophies)
{
    Ask("bob");
    TeamActor bob = Actor("bob", 90);
    bob.Member.Name = "Robert";
    TeamOperations::CleanUp(Team, bob);
    const TeamMember& entry = Team.Members.At("bob");
    EXPECT_EQ(entry.Name, "Robert");
    EXPECT_EQ(entry.Glow, 90);
    EXPECT_EQ(entry.LastHelpRequestTimeUTC.Utc, Now) << "he has rested no longer than before";
    TeamOperations::CleanUp(Team, Actor("dan"));
    EXPECT_FALSE(Team.Members.Contains("dan"));
}

TEST_F(TeamOperationsTest, TheCleanUpDropsOldRequestsFirstAndNothingWithoutLimits)
{
    Ask("ann");
    Team.AddWeeklyHelp("bob", 1, Now);
    Now = Now.AddHours(1);
    TeamOperations::CleanUp(Team, Actor("bob"));
    EXPECT_EQ(Team.Chat.Count(), 4u);

    Now = Now.AddDays(5);
    Config.HelpRequestLifetimeHours = 0;
    TeamOperations::CleanUp(Team, Actor("bob"));
    EXPECT_EQ(Team.Chat.Count(), 4u);
    EXPECT_TRUE(Team.WeeklyHelp.IsEmpty());

    Config.HelpRequestLifetimeHours = 1;
    Config.ChatMessagesMaxCount = 2;
    TeamOperations::CleanUp(Team, Actor("bob"));
    EXPECT_EQ(Team.ChatKeys(), (std::vector<std::string>{"102a", "103a"}));
}

// One difference that no rule allows is enough for a refusal, which mostly hits all members from then on.
TEST_F(TeamOperationsTest, TheServerAllowsWhateverTheMembersDo)
{
    using namespace TeamOperations;
    Config = {.HelpRequestLifetimeHours = 120, .ChatMessagesMaxCount = 12, .MaxMembersCount = 9};
    std::mt19937 chance;
    const auto pick = [&](size_t count) { return chance() % count; };
    for (int i = 0; i < 5000; ++i)
    {
        Now = Now.AddHours(pick(50) == 0 ? 50 : 0.1);
        TeamActor actor = Actor("member" + std::to_string(pick(9)));
        // Names change, and several have the same.
        actor.Member.Name = std::to_string(pick(5));
        actor.Key = std::to_string(Now.Ticks()) + ":" + NewGuid();
        actor.SecondKey = std::to_string(Now.Ticks() + 1) + ":" + NewGuid();

        TeamDocument after = Team;
        const bool isMember = Team.HasMember(actor.Id);
        const std::string entry = Team.ChatKeys()[pick(Team.Chat.Count())];
        const size_t choice = pick(100);
        const TeamFailure failure = !isMember     ? Join(after, actor)
                                    : choice == 0 ? Leave(after, actor)
                                    : choice == 1 ? Kick(after, actor, "member" + std::to_string(pick(9)))
                                    : choice < 8  ? Post(after, actor, TeamChatMessageType::Message, "Ahoy")
                                    : choice < 15 ? Post(after, actor, TeamChatMessageType::HelpRequest, "")
                                    : choice < 30 ? Collect(after, actor, entry)
                                                  : Help(after, actor, entry, "");
        if (failure != TeamFailure::None)
            continue;
        if (isMember)
            CleanUp(after, actor);
        ASSERT_NO_THROW(Cloud::CheckTeamWrite(&Team, &after, {actor.Id, {9, 12, 120}, Now})) << choice;
        Team = after;
    }
}
