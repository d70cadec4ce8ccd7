#pragma once

#include "cloud/CloudOptions.h"

#include <filesystem>

// With the machine's clock and the documents that come with the program, from its folder of resources.
CloudOptions PackagedCloudOptions(const std::filesystem::path& resources);
