#include "services/device/ReadMachineInfo.h"

#include "base/files/UserFolders.h"
#include "base/text/Split.h"
#include "services/device/Device.h"

#include <fstream>
#include <SDL.h>
#include <sys/utsname.h>
#include <unistd.h>

namespace
{
// Returns the rest of the first line that begins with this text. Empty if there is none.
std::string FirstLineAfter(const std::filesystem::path& path, std::string_view beginning = {})
{
    std::ifstream file(path);
    for (std::string line; std::getline(file, line);)
        if (line.starts_with(beginning))
            // Texts of a device tree end with a zero.
            return std::string(Trim(line.c_str() + beginning.size()));
    return {};
}

// Without a graphics card, the game draws in software.
std::string NameOfGraphics()
{
    constexpr unsigned glRenderer = 0x1F01;
    using GetString = const char* (*)(unsigned);
    const auto getString = SDL_GL_GetCurrentContext() ? GetString(SDL_GL_GetProcAddress("glGetString")) : nullptr;
    const char* name = getString ? getString(glRenderer) : nullptr;
    return name ? name : "Software";
}
}

void ReadMachineInfo(Device& device, const std::filesystem::path& root)
{
    const std::string locale = EnvironmentValue("LC_ALL");
    device.Region = RegionOfLocale(locale.empty() ? EnvironmentValue("LANG") : locale);
    // Most ARM computers have a device tree. It names the model better than DMI, and nothing else names their
    // processor.
    device.Model = FirstLineAfter(root / "proc/device-tree/model");
    if (device.Model.empty())
        device.Model = FirstLineAfter(root / "sys/devices/virtual/dmi/id/product_name");
    device.ProcessorType = FirstLineAfter(root / "proc/cpuinfo", "model name\t:");
    if (device.ProcessorType.empty())
        device.ProcessorType = FirstLineAfter(root / "sys/devices/system/cpu/cpu0/of_node/compatible");
    device.SystemMemorySize = int(int64_t(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE) / (1024 * 1024));
    if (utsname system; uname(&system) == 0)
        device.OperatingSystem = std::string(system.sysname) + " " + system.release + " / " + system.machine;
}

void ReadScreenInfo(Device& device)
{
    device.GraphicsName = NameOfGraphics();
    if (SDL_DisplayMode mode; SDL_GetCurrentDisplayMode(0, &mode) == 0)
    {
        device.ScreenWidth = mode.w;
        device.ScreenHeight = mode.h;
        device.RefreshRate = mode.refresh_rate;
    }
}

std::string RegionOfLocale(std::string_view locale)
{
    const std::string_view name = locale.substr(0, locale.find_first_of(".@"));
    const size_t separator = name.find('_');
    return separator == name.npos ? "" : std::string(name.substr(separator + 1));
}
