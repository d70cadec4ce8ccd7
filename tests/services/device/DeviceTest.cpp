#include "base/files/TemporaryFolder.h"
#include "FrameFixture.h"
#include "services/device/BuildInfoService.h"
#include "services/device/DeviceAudio.h"
#include "services/device/InternetConnectionInfoService.h"
#include "services/device/ReadMachineInfo.h"

#include <cmath>
#include <fstream>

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

TEST(DeviceTest, NamesModelAndProcessorOfPcsAndArmComputers)
{
    constexpr const char* pc = "processor\t: 0\nmodel\t\t: 1\nmodel name\t: AMD EPYC\n";
    constexpr const char* arm = "processor\t: 0\nCPU implementer\t: 0x41\nCPU part\t: 0xd08\n";
    struct Machine
    {
        std::string Processors;
        std::string Dmi;
        std::string TreeModel;
        std::string TreeProcessor;
        std::string Model;
        std::string Processor;
    };
    const Machine machines[] = {
        {pc, "MS-7C02\n", "", "", "MS-7C02", "AMD EPYC"},
        {arm, "", "Raspberry Pi 4 Model B", "arm,cortex-a72", "Raspberry Pi 4 Model B", "arm,cortex-a72"},
        {arm, "21BXCTO1WW\n", "Lenovo ThinkPad X13s", "qcom,kryo", "Lenovo ThinkPad X13s", "qcom,kryo"},
        {arm, "QEMU Virtual Machine\n", "", "", "QEMU Virtual Machine", ""}};
    for (const Machine& machine : machines)
    {
        const TemporaryFolder root;
        const auto write = [&](const std::filesystem::path& path, std::string_view text)
        {
            std::filesystem::create_directories(root.Path() / path.parent_path());
            std::ofstream(root.Path() / path) << text;
        };
        write("proc/cpuinfo", machine.Processors);
        write("sys/devices/virtual/dmi/id/product_name", machine.Dmi);
        write("proc/device-tree/model", machine.TreeModel + '\0');
        write("sys/devices/system/cpu/cpu0/of_node/compatible", machine.TreeProcessor + '\0');
        Device device;
        ReadMachineInfo(device, root.Path());
        EXPECT_EQ(device.Model, machine.Model);
        EXPECT_EQ(device.ProcessorType, machine.Processor);
    }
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
