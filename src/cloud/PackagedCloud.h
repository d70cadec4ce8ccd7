#pragma once

#include "cloud/CloudOptions.h"

#include <filesystem>

// Options with the machine's clock and the documents that are packaged with the program in its resource folder.
CloudOptions PackagedCloudOptions(const std::filesystem::path& resources);
