#include "engine/resources/ResourceFolder.h"

std::filesystem::path ResourceFolder()
{
    return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "resources";
}
