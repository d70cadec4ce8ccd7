#pragma once

#include "engine/resources/ResourceFolder.h"

// The top of the tree from which the tests were built; the sounds among their resources are a link into it.
inline std::filesystem::path SourceFolder()
{
    return std::filesystem::canonical(ResourceFolder() / "sounds").parent_path().parent_path();
}
