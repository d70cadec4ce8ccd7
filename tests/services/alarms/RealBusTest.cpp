#include "base/files/FolderLock.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/UserFolders.h"
#include "base/files/WholeFile.h"
#include "base/text/Split.h"
#include "engine/resources/ResourceFolder.h"
#include "services/alarms/DesktopReminders.h"

#include <csignal>
#include <gtest/gtest.h>
#include <spawn.h>
#include <sys/wait.h>
#include <systemd/sd-bus.h>

namespace
{
// A separate message bus, on which the test plays the notification service and the service manager.
class RealBusTest : public testing::Test
{
protected:
    void SetUp() override
    {
        std::filesystem::create_directories(Data);
        const std::string address = "unix:path=" + (Folder.Path() / "bus").string();
        SetVariable("DBUS_SESSION_BUS_ADDRESS", address);
        SetVariable("XDG_CONFIG_HOME", Home / ".config");
        SetVariable("XDG_DATA_HOME", Data.parent_path());
        WriteWholeFile(
            Folder.Path() / "bus.conf",
            "<busconfig><listen>" + address +
                R"(</listen><policy context="default"><allow own="*"/>)"
                R"(<allow send_destination="*"/><allow receive_sender="*"/></policy></busconfig>)");
        Daemon = Spawn({"dbus-daemon", "--config-file=" + (Folder.Path() / "bus.conf").string()});
        ASSERT_TRUE(Await([&] { return Bus || sd_bus_open_user(&Bus) >= 0; }));
        sd_bus_add_fallback(Bus, nullptr, "/", OnCall, this);
        sd_bus_request_name(Bus, "org.freedesktop.Notifications", 0);
        sd_bus_request_name(Bus, "org.freedesktop.systemd1", 0);
    }

    void TearDown() override
    {
        sd_bus_close_unref(Bus);
        if (Daemon > 0 && kill(Daemon, SIGKILL) == 0)
            waitpid(Daemon, nullptr, 0);
        for (const auto& [name, value] : Variables)
            value.empty() ? unsetenv(name.c_str()) : setenv(name.c_str(), value.c_str(), 1);
    }

    void SetVariable(const char* name, const std::string& value)
    {
        Variables[name] = EnvironmentValue(name);
        setenv(name, value.c_str(), 1);
    }

    static pid_t Spawn(std::vector<std::string> words)
    {
        std::vector<char*> arguments;
        for (std::string& word : words)
            arguments.push_back(word.data());
        arguments.push_back(nullptr);
        pid_t child = 0;
        return posix_spawnp(&child, arguments[0], nullptr, nullptr, arguments.data(), environ) == 0 ? child : -1;
    }

    static int OnCall(sd_bus_message* call, void* self, sd_bus_error*)
    {
        auto& test = *static_cast<RealBusTest*>(self);
        const std::string method = sd_bus_message_get_member(call);
        ++test.Calls[method];
        if (method != "Notify")
            return sd_bus_reply_method_return(call, "");
        const char *name, *icon, *title, *body;
        uint32_t replaces;
        sd_bus_message_read(call, "susss", &name, &replaces, &icon, &title, &body);
        test.Shown = std::string(title) + "|" + body;
        return sd_bus_reply_method_return(call, "u", test.Calls[method]);
    }

    bool Await(const std::function<bool()>& condition)
    {
        for (int i = 0; i < 2000; ++i, usleep(5000))
        {
            while (Bus && sd_bus_process(Bus, nullptr) > 0)
            {
            }
            if (condition())
                return true;
        }
        return false;
    }

    void Click()
    {
        sd_bus_emit_signal(
            Bus, "/org/freedesktop/Notifications", "org.freedesktop.Notifications", "ActionInvoked", "us",
            Calls["Notify"], "default");
    }

    void MakeDue(const char* id)
    {
        Store.Change(
            [id](AlarmBook& book)
            {
                book.IsAllowed = true;
                book.Put(1, Alarm{.Id = "older", .Slot = 1, .Due = 1, .Title = "older"});
                book.Put(2, Alarm{.Id = id, .Slot = 2, .Due = 2, .Title = id, .Message = "<b> & c"});
                book.Put(3, Alarm{.Id = "later", .Slot = 3, .Due = DateTime::Max().Ticks()});
            });
    }

    TemporaryFolder Folder;
    const std::filesystem::path Home = Folder.Path() / "100% home";
    const std::filesystem::path Data = Home / "share" / "tessarine-cove";
    const AlarmStore Store{Data};
    std::map<std::string, std::string> Variables;
    pid_t Daemon = -1;
    sd_bus* Bus = nullptr;
    std::map<std::string, int> Calls;
    std::string Shown;
};
}

TEST_F(RealBusTest, TheRunningGameShowsWithdrawsHearsAndKeepsItsTimer)
{
    std::atomic<int> clicks = 0;
    DesktopReminders game({Data, Home / "resources", true, [&] { ++clicks; }});
    game.Start();
    MakeDue("first");
    ASSERT_TRUE(Await([&] { return Calls["StartUnit"] == 1 && Calls["Notify"] == 1; }));
    EXPECT_EQ(Shown, "first|&lt;b&gt; &amp; c");
    EXPECT_TRUE(Store.IsGameRunning());
    const std::filesystem::path units = Home / ".config/systemd/user";
    const std::string service = ReadWholeFile(units / "tessarine-remind.service").value();
    EXPECT_TRUE(service.ends_with("/100%% home/tessarine-remind\"\n"));
    EXPECT_NE(
        service.find("\nConditionFileIsExecutable=" + Replace(Home.string(), "%", "%%") + "/tessarine-remind\n"),
        std::string::npos);

    Store.Change([](AlarmBook& book) { book.Shown.reset(); });
    EXPECT_TRUE(Await([&] { return Calls["CloseNotification"] == 1; }));

    MakeDue("second");
    ASSERT_TRUE(Await([&] { return Calls["Notify"] == 2; }));
    Click();
    EXPECT_TRUE(Await([&] { return clicks == 1; }));
    EXPECT_EQ(Store.Read().ClickedId, "second");

    Store.Change([](AlarmBook& book) { book.IsAllowed = false; });
    EXPECT_TRUE(Await([&] { return Calls["Reload"] == 2; }));
    EXPECT_TRUE(std::filesystem::is_empty(units));
}

TEST_F(RealBusTest, ASecondStartCallsTheRunningGameAlsoWithoutABus)
{
    kill(Daemon, SIGKILL);
    const FolderLock lock(Data);
    std::atomic<int> calls = 0;
    DesktopReminders game({Data, Home / "resources", false, [&] { ++calls; }});
    game.Start();
    for (int i = 1; i <= 2; ++i)
    {
        EXPECT_THROW(FolderLock{Data}, FolderIsTaken);
        EXPECT_TRUE(Await([&] { return calls == i; }));
    }
}

TEST_F(RealBusTest, WhileTheGameIsClosedAClickStartsIt)
{
    // Some systems start no programs from folders for temporary files.
    const std::filesystem::path build = ResourceFolder().parent_path();
    const TemporaryFolder programs(build);
    const std::filesystem::path program = programs.Path() / "tessarine-remind";
    const std::filesystem::path game = programs.Path() / "tessarine";
    std::filesystem::copy(build / "tessarine-remind", program);
    WriteWholeFile(game, "#!/bin/sh\n: > \"$XDG_DATA_HOME/started\"\n");
    std::filesystem::permissions(game, std::filesystem::perms::owner_all);
    const auto ends = [&](pid_t child) { return Await([child] { return waitpid(child, nullptr, WNOHANG) == child; }); };

    EXPECT_TRUE(ends(Spawn({program})));
    MakeDue("first");
    {
        const AlarmFileLock running(Store.GameLockFile());
        EXPECT_TRUE(ends(Spawn({program})));
    }
    EXPECT_EQ(Calls["Notify"], 0);

    const pid_t waiting = Spawn({program});
    ASSERT_TRUE(Await([&] { return Calls["Notify"] == 1; }));
    MakeDue("next");
    ASSERT_TRUE(Await([&] { return Calls["Notify"] == 2 && Calls["CloseNotification"] == 1; }));
    Click();
    EXPECT_TRUE(ends(waiting));
    EXPECT_TRUE(Await([&] { return std::filesystem::exists(Data.parent_path() / "started"); }));
    EXPECT_EQ(Store.Read().ClickedId, "next");
}
