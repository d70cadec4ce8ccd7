#pragma once

#include "engine/resources/ResourceFolder.h"

// The top folder of the sources from which the tests were built. The folder of sounds in the resources is a link into
// it.
inline std::filesystem::path SourceFolder()
{
    return std::filesystem::canonical(ResourceFolder() / "sounds").parent_path().parent_path();
}
