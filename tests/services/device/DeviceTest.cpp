#include "FrameFixture.h"
#include "services/device/BuildInfoService.h"
#include "services/device/DeviceAudio.h"
#include "services/device/InternetConnectionInfoService.h"
#include "services/device/ReadMachineInfo.h"

#include <cmath>

TEST(DeviceTest, NamesTheConnection)
{
    Device device;
    const InternetConnectionInfoService connection(device);
    const std::pair<const char*, ConnectionClass> cases[] = {
        {"-", ConnectionClass::OFF},
        {"TYPE_ETHERNET", ConnectionClass::WIRED},
        {"5G", ConnectionClass::_5G},
        {"5g", ConnectionClass::OTHER},
        {"", ConnectionClass::OTHER}};
    for (const auto& [name, type] : cases)
    {
        device.NetworkClass = name;
        EXPECT_EQ(connection.GetConnectionClassInfo().Type, type) << name;
        EXPECT_EQ(connection.GetConnectionClassInfo().Name, name);
    }
    device.NetworkInterfaces = {"lo", "tun1"};
    EXPECT_FALSE(connection.IsEnabledVPN());
    device.NetworkInterfaces.push_back("tun0");
    EXPECT_TRUE(connection.IsEnabledVPN());
    EXPECT_EQ(BuildInfoService(device).GetInstallingPackageName(), "undefined");
}

TEST(DeviceTest, NamesTheGraphicsAlsoWithoutACard)
{
    Device device;
    ReadScreenInfo(device);
    EXPECT_EQ(device.GraphicsName, "Software");
}

namespace
{
class DeviceAudioTest : public FrameFixture
{
protected:
    class Listener : public Object
    {
    public:
        void OnChange(const AudioSnapshot& previous, const AudioSnapshot& current)
        {
            Changes.push_back({previous.Volume, current.Volume});
            throw std::runtime_error("dropped without a word");
        }
        std::vector<std::pair<float, float>> Changes;
    };
};
}

TEST_F(DeviceAudioTest, TellsEachChangeOnce)
{
    ExceptionLog::Clear();
    Device device;
    device.MusicVolume = 7;
    DeviceAudio audio(device);
    Listener listener;
    audio.SnapshotChanged.Add(&listener, &Listener::OnChange);
    audio.SnapshotChanged.Add(&listener, &Listener::OnChange);
    audio.InitializeAsync();
    audio.InitializeAsync({.CheckInterval = 9});
    EXPECT_EQ(listener.Changes.size(), 2u);
    Step(1);
    device.MusicVolume = 15;
    Step(0.9);
    EXPECT_EQ(listener.Changes.size(), 2u);
    Step(0.2);
    ASSERT_EQ(listener.Changes.size(), 4u);
    EXPECT_EQ(listener.Changes[3], std::make_pair(7 / 15.0f, 1.0f));

    device.MaxMusicVolume = 0;
    device.MusicVolume = 0;
    Step(1);
    EXPECT_EQ(audio.Snapshot().Volume, 1);
    audio.Stop();
    EXPECT_EQ(Queues.CountWaits(), 0);
    EXPECT_EQ(audio.Snapshot(), AudioSnapshot());
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

TEST_F(DeviceAudioTest, KeepsTheIntervalWithinLimits)
{
    Device device;
    DeviceAudio audio(device);
    const std::pair<float, float> cases[] = {{0.2f, 0.5f}, {2, 2}, {5000, 3600}, {NAN, 0.5f}};
    for (const auto& [wanted, real] : cases)
    {
        audio.SetCheckInterval(wanted);
        EXPECT_EQ(audio.CheckInterval(), real);
    }
    audio.InitializeAsync({.CheckInterval = 3});
    audio.SetCheckInterval(1);
    audio.ResetCheckInterval();
    EXPECT_EQ(audio.CheckInterval(), 3);
}
