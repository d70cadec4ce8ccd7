#include "engine/drawing/GraphicsCard.h"

#include <string>
#include <unistd.h>

#ifdef __GLIBC__
bool HasGraphicsCard(const std::filesystem::path& root)
{
    std::error_code none;
    for (const auto& entry : std::filesystem::directory_iterator(root / "dev/dri", none))
    {
        // Devices that only drive a display have no render node.
        const std::string name = entry.path().filename();
        if (!name.starts_with("renderD") || access(entry.path().c_str(), R_OK | W_OK) != 0)
            continue;
        // The cards of virtual machines have a render node even if they cannot draw. Drawing with the processor is safe
        // there.
        const auto device = root / "sys/class/drm" / name / "device/driver";
        const std::string driver = std::filesystem::read_symlink(device, none).filename();
        if (!driver.starts_with("virtio") && driver != "vmwgfx")
            return true;
    }
    return false;
}
#else
// Every phone has one.
bool HasGraphicsCard(const std::filesystem::path&)
{
    return true;
}
#endif
