#include "base/random/Guid.h"
#include "game/account/documents/FirestoreController.h"
#include "game/teams/TeamOperations.h"
#include "services/cloud/CloudClientFixture.h"

#include <set>

namespace
{
// Runs the game's operations on many devices in the same frame, against the cloud's rules.
class TeamsAtOnceTest : public CloudClientFixture
{
protected:
    using Operation = std::function<TeamFailure(TeamDocument&, const TeamActor&)>;

    struct Mate
    {
        std::string Id;
        std::shared_ptr<TeamDocument> Team;
    };

    Mate AddMate()
    {
        Phone& phone = AddPhone();
        const PickedAccount account =
            Finish(phone.Client.Auth.OpenAccount("Mate " + std::to_string(Phones.size()), "sand and salt", true));
        Finish(phone.Client.Auth.SignIn(account.Token));
        FirestoreController controller(phone.Client.Documents, Time);
        controller.Initialize();
        return {account.Id, controller.Bind<TeamDocument>("teams/Gulls")};
    }

    std::string NewKey() { return std::to_string(MachineClock.UtcTicks() + ++Keys) + ":" + NewGuid(); }

    Task<bool> Do(const Mate& mate, const Operation& operation)
    {
        return mate.Team->Transact(
            [this, operation, id = mate.Id](TeamDocument& team, bool)
            {
                const TeamActor actor{.Id = id, .Now = CloudNow(), .Config = Config, .Key = NewKey()};
                const bool wasMember = team.HasMember(id);
                if (operation(team, actor) != TeamFailure::None)
                    return TransactAction::Refuse;
                if (wasMember)
                    TeamOperations::CleanUp(team, actor);
                return TransactAction::Write;
            });
    }

    DateTime CloudNow() { return DateTime::FromTicks(MachineClock.UtcTicks(), DateKind::Utc); }

    int CountWritten(const std::vector<Task<bool>>& transactions)
    {
        int written = 0;
        for (const Task<bool>& transaction : transactions)
        {
            while (!transaction.IsEnded())
                Step(1. / 60);
            // A transaction gives up after ten seconds of conflicts.
            const auto failure = FailureOf(transaction);
            EXPECT_EQ(failure.value_or(CloudErrorCode::Unavailable), CloudErrorCode::Unavailable);
            written += !failure && transaction.Result();
        }
        return written;
    }

    TeamsConfig Config;
    int Keys = 0;
};
}

TEST_F(TeamsAtOnceTest, OneFoundsOneTakesTheLastPlaceAndOnlyTheCleanUpDropsALine)
{
    const bool isLong = std::getenv("TESSARINE_LONG") != nullptr;
    const int size = isLong ? 30 : 6;
    const int lines = isLong ? 20 : 5;
    Config = {.ChatMessagesMaxCount = isLong ? 200 : 12, .MaxMembersCount = size};
    Core->Publish("teams_config", R"({"version":"9.0","config":)" + WriteRecord(Config) + "}");

    std::vector<Mate> mates;
    for (int i = 0; i <= size; ++i)
        mates.push_back(AddMate());
    const Operation create = [](auto& team, auto& actor) { return TeamOperations::Create(team, actor, {}); };
    ASSERT_EQ(CountWritten({Do(mates[0], create), Do(mates[1], create)}), 1);

    std::vector<Task<bool>> joins;
    for (const Mate& mate : mates)
        if (!mate.Team->HasMember(mate.Id))
            joins.push_back(Do(mate, TeamOperations::Join));
    ASSERT_EQ(CountWritten(joins), size - 1);
    std::erase_if(mates, [](const Mate& mate) { return !mate.Team->HasMember(mate.Id); });

    // Collects the messages that any device has seen. Their keys rise with each attempt, so the newest ones must
    // remain.
    std::set<std::string> stored;
    std::vector<Task<bool>> posts;
    for (const Mate& mate : mates)
    {
        mate.Team->OnChangeEvent.Add(
            [&](const TeamDocument& team)
            {
                for (const auto& [key, entry] : team.Chat)
                    if (entry.Type == int(TeamChatMessageType::Message))
                        stored.insert(key);
            });
        for (int line = 0; line < lines; ++line)
            posts.push_back(
                Do(mate, [](auto& team, auto& actor)
                   { return TeamOperations::Post(team, actor, TeamChatMessageType::Message, "Ahoy"); }));
    }
    const int written = CountWritten(posts);
    EXPECT_EQ(std::ssize(stored), written);
    ASSERT_GT(written, size * lines * 3 / 4);
    Finish(mates[0].Team->Read());
    EXPECT_EQ(
        mates[0].Team->ChatKeys(), std::vector(std::prev(stored.end(), Config.ChatMessagesMaxCount), stored.end()));
}
