#include "base/errors/Errors.h"
#include "FrameFixture.h"
#include "services/cloud/CloudClientParts.h"

namespace
{
class RemoteConfigurationTest : public FrameFixture
{
protected:
    template <class T>
    T Finish(const Task<T>& task)
    {
        EXPECT_FALSE(task.IsEnded());
        for (int i = 0; i < 100 && !task.IsEnded(); ++i)
            Step();
        if constexpr (std::is_void_v<T>)
            task.Result();
        else
            return task.Result();
    }

    EmbeddedCloudTransport _server;
    CloudClientParts _client{_server, Time};
    CloudRemoteConfiguration& _remote = _client.Configuration;
};
}

TEST_F(RemoteConfigurationTest, FetchedValuesCountAfterTheyAreActivated)
{
    Finish(_remote.SetDefaults({{"a", int64_t(1)}, {"b", 0.5}, {"c", true}, {"d", std::string("x")}}));
    _server.Publish("a", "2");
    EXPECT_EQ(_remote.LastFetch().Status, FetchStatus::Pending);
    Finish(_remote.Fetch(0));
    EXPECT_EQ(_remote.GetInt64("a"), 1);
    EXPECT_TRUE(Finish(_remote.Activate()));
    EXPECT_FALSE(Finish(_remote.Activate()));
    EXPECT_EQ(_remote.GetInt64("a"), 2);
    EXPECT_EQ(_remote.GetDouble("b"), 0.5);
    EXPECT_TRUE(_remote.GetBool("c"));
    EXPECT_EQ(_remote.GetText("d"), "x");
}

TEST_F(RemoteConfigurationTest, ReportsWhatDoesNotFit)
{
    Finish(
        _remote.SetDefaults({{"big", std::string("99999999999999999999")}, {"half", 0.5}, {"word", std::string("x")}}));
    EXPECT_THROW(_remote.GetText("unknown"), MissingKey);
    EXPECT_THROW(_remote.GetInt64("big"), FormatError);
    EXPECT_THROW(_remote.GetInt64("half"), FormatError);
    EXPECT_THROW(_remote.GetDouble("word"), FormatError);
    EXPECT_THROW(_remote.GetBool("word"), FormatError);

    _server.IsThrottled = true;
    EXPECT_THROW(Finish(_remote.Fetch(0)), std::runtime_error);
    EXPECT_EQ(_remote.LastFetch().Reason, FetchFailure::Throttled);
    _server.IsOnline = false;
    EXPECT_THROW(Finish(_remote.Fetch(0)), std::runtime_error);
    EXPECT_EQ(_remote.LastFetch().Reason, FetchFailure::Error);
}

TEST_F(RemoteConfigurationTest, AnUpdateNamesTheKeysThatHaveChanged)
{
    std::vector<std::string> keys;
    _remote.SetUpdateListener([&](const RemoteUpdate& update) { keys = update.Keys; });
    _server.Publish("same", "1");
    _server.Publish("gone", "1");
    Finish(_remote.Fetch(0));
    Step();
    _server.Publish("new", "1");
    EXPECT_TRUE(keys.empty());
    Step();
    EXPECT_EQ(keys, std::vector<std::string>{"new"});
    _server.Core().Publish("gone", std::nullopt);
    Step();
    EXPECT_EQ(keys, std::vector<std::string>{"gone"});
}

TEST_F(RemoteConfigurationTest, TheStartCheckNeedsNoNetwork)
{
    _server.IsOnline = false;
    CloudConnection& cloud = _client.Connection;
    EXPECT_EQ(Finish(cloud.CheckAndFixDependencies()), 0);
    _server.StartStatus = 7;
    EXPECT_EQ(Finish(cloud.CheckAndFixDependencies()), 7);
    EXPECT_EQ(Finish(cloud.RequestAnalyticsId()).size(), 32u);
}
